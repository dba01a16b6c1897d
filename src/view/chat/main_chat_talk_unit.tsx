import { Align, component, HorizontalDirection, Label, Layout, RichText, Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getPortraitPath } from '../../core/component/picture_paths'
import { RichTextEvents } from '../../core/component/rich_text_events'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Piece, painted, pressable, Rich, Strip, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import type { ChatEntry } from '../../newReducers/chat_datas'
import { onDark } from '../../skin/on_dark'
import { zqx } from '../../zqx'
import { Speaker, speakerOf, textOf } from './chat_text'

const WIDTH = 568
const VIP = 1001495

export const layout = (
  <column width={WIDTH}>
    <row name="ndShowPlayer" width={WIDTH} gap={8} align="start">
      <node width={88} height={88} use={pressable('didClickHead')}>
        <sprite name="spIcon" width={64} height={64} />
        <Piece is="head-frame" scale={0.7} />
      </node>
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
          <Rich name="txtDes" as="chat" lineHeight={30} maxWidth={400} use={component(RichTextEvents)} />
        </column>
      </column>
    </row>
    <Strip name="ndShowSys" is="pill" gap={10} padding={{ left: 16, right: 24, top: 9, bottom: 11 }}>
      <sprite
        name="spShowTypeChatBg"
        width={36}
        height={36}
        use={looks('skin/icon-event', 'skin/icon-guild')}
      />
      <Rich name="txtSys" as="chat" dark lineHeight={30} maxWidth={440} use={component(RichTextEvents)} />
    </Strip>
  </column>
)

/** What the list hands to a cell. */
export interface ChatCell {
  type: 0
  msg: ChatEntry
}

/** A line of the chat: the player's own on the right, those of others on the left, notices between them. */
export class main_chat_talk_unit extends BaseComponent {
  private roleId = 0

  initData(_index: number, { msg: entry }: ChatCell): void {
    const { roleId = 0 } = entry.msg
    const speaker = speakerOf(entry)
    const talks = !!entry.isAm || speaker === Speaker.world
    this.roleId = roleId
    this.part(talks ? 'txtDes' : 'txtSys', RichTextEvents).setTxtRoleId(roleId, this.isOwn)
    this.part('ndShowPlayer').active = talks
    this.part('ndShowSys').active = !talks
    if (talks) return this.showTalk(entry)
    this.part('spShowTypeChatBg', SpriteList).index = speaker
    this.part('txtSys', RichText).string = onDark(zqx.CodeBase.setTxtOutLine(textOf(entry)))
  }

  private showTalk(entry: ChatEntry): void {
    const { formatString, getI18nValue } = zqx.CodeBase
    const { name = '', vipLv = 0, head } = entry.msg
    this.part('txtName', Label).string = name
    this.part('txtVip', Label).string = formatString(getI18nValue(VIP), vipLv)
    this.part('txtDes', RichText).string = textOf(entry)
    this.autoSetSprite(this.part('spIcon', Sprite), head ? getPortraitPath(head) : null)
    this.showSide(this.isOwn)
  }

  private get isOwn(): boolean {
    return this.roleId === roleData().roleId
  }

  private showSide(own: boolean): void {
    const { leftToRight, rightToLeft } = HorizontalDirection
    for (const row of ['ndShowPlayer', 'ndName']) {
      this.part(row, Layout).horizontalDirection = own ? rightToLeft : leftToRight
    }
    this.part('ndSend', Layout).align = own ? Align.end : Align.start
    this.part('spChatBg', SpriteList).index = own ? 0 : 1
  }

  didClickHead(): void {
    if (this.roleId && !this.isOwn) zqx.CodeBase.reqRoleInfo(this.roleId)
  }
}
