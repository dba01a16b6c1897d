import { Align, HorizontalDirection, Layout } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { RichTextEvents } from '../../core/component/rich_text_events'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Avatar, painted, Rich, Txt } from '../../core/kit'
import { oneLine } from '../../mgrs/code_base/players_words'
import { isMe } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'

const VIP = 1001495

/** Face, name and words of somebody who speaks; it belongs into the layout of a `SpeechCell`. */
export const Speech = ({ width }: { width: number }) => (
  <row name="ndShowPlayer" width={width} gap={8} align="start">
    <Avatar name="avatar" />
    <column name="ndSend" gap={2}>
      <row name="ndName" gap={10}>
        <Txt name="txtName" as="note" />
        <Txt name="txtVip" as="badge" role="stressed" />
      </row>
      <column
        name="spChatBg"
        padding={{ left: 22, right: 22, top: 16, bottom: 22 }}
        use={[painted('row'), looks('skin/row-on', 'skin/row')]}
      >
        <Rich name="txtDes" as="chat" lineHeight={30} maxWidth={400} />
      </column>
    </column>
  </row>
)

export interface SpeakerData {
  roleId?: number
  name?: string
  /** Row of the table `head`. */
  head?: number
  /** Not shown where it is left out. */
  vipLv?: number
}

/** A cell in which somebody speaks: the player on the right, all others on the left. */
export abstract class SpeechCell extends BaseComponent {
  private roleId = 0

  /** The words are markup: a player's own come through `plain`. */
  protected showSpeech({ roleId = 0, name = '', head, vipLv }: SpeakerData, words: string): void {
    this.roleId = roleId
    this.write('txtName', oneLine(name))
    this.shown('txtVip', vipLv !== undefined)
    this.write('txtVip', text(VIP, vipLv ?? 0))
    this.write('txtDes', words)
    this.part('txtDes', RichTextEvents).setTxtRoleId(roleId, this.isOwn)
    this.part('avatar', Avatar).show({ head, roleId })
    this.showSide(this.isOwn)
  }

  private get isOwn(): boolean {
    return isMe(this.roleId)
  }

  private showSide(own: boolean): void {
    const { leftToRight, rightToLeft } = HorizontalDirection
    for (const row of ['ndShowPlayer', 'ndName']) {
      this.part(row, Layout).horizontalDirection = own ? rightToLeft : leftToRight
    }
    this.part('ndSend', Layout).align = own ? Align.end : Align.start
    this.part('spChatBg', SpriteList).index = own ? 0 : 1
  }
}
