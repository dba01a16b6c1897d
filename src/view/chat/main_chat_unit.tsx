import { colorText, RichText, Widget } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { painted, pressable, Rich, signs, Txt } from '../../core/kit'
import { plain } from '../../mgrs/code_base/players_words'
import { labelled } from '../../mgrs/code_base/say'
import { textColor } from '../../skin/look'
import { onDark } from '../../skin/on_dark'
import { zqx } from '../../zqx'
import { speakerOf, textOf } from './chat_text'

const CHAT_WAY = 26
const EDGE = 16
const LINE = 28

/** In the order of their pictures. */
const CHANNELS = ['system', 'guild', 'world']

export const layout = (
  <node width={688} height={56} use={[painted('pill'), pressable('didClickChat')]}>
    <row name="ndChannel" left={EDGE} centerY={1} gap={10}>
      <sprite
        name="spChatType"
        width={40}
        height={40}
        use={looks('skin/icon-event', 'skin/icon-guild', 'skin/icon-chat')}
      />
      <Txt name="system" text={['系统', 'System', '시스템']} as="chat" role="link" dark hidden />
      <Txt name="guild" text={['公会', 'Guild', '길드']} as="chat" role="link" dark hidden />
      <Txt name="world" text={['世界', 'World', '월드']} as="chat" role="link" dark hidden />
    </row>
    <mask name="ndLine" left={EDGE} right={44} centerY={1} height={LINE}>
      <Rich
        name="rtChatDetail"
        as="chat"
        dark
        lineHeight={LINE}
        anchor={[0.5, 1]}
        left={0}
        right={0}
        top={0}
      />
    </mask>
    <Txt name="ndMore" text={signs('…')} as="chat" dark left={EDGE} centerY={1} hidden />
  </node>
)

/** The last line of all chats; a tap opens them. */
export class main_chat_unit extends BaseComponent {
  override initWidget(): void {
    Object.assign(this.part('rtChatDetail', RichText), { handlesTouch: false, fillsLines: true })
    this.part('ndChannel').on('size', () => {
      this.part('ndLine', Widget).left = this.lineLeft
    })
    this.part('rtChatDetail').on('size', () => this.showMore())
    this.follow(
      this.showLast,
      'MsgAMUpdate',
      'MsgAMSystemUpdate',
      'MsgWorldChatUpdate',
      // What was said during a break of the connection.
      'MsgLoginWorldChat',
      'MsgAMLogin',
    )
  }

  private showLast(): void {
    const entry = zqx.DataMgr.getDataInst('Chat').getChatData(0).at(-1)
    if (!entry) return
    const speaker = speakerOf(entry)
    this.part('spChatType', SpriteList).index = speaker
    for (const [at, name] of CHANNELS.entries()) this.shown(name, at === speaker)
    const { name, txtId } = entry.msg
    const who = name && !Number(txtId) ? `<color=${NAME}>${labelled(plain(name), '')}</color>` : ''
    this.write('rtChatDetail', zqx.CodeBase.setTxtOutLine(who + onDark(textOf(entry))))
    this.showMore()
  }

  private get lineLeft(): number {
    return EDGE + this.part('ndChannel').width + 10
  }

  /** An ellipsis stands where the line breaks off. */
  private showMore(): void {
    const text = this.part('rtChatDetail', RichText)
    this.part('ndMore', Widget).left = this.lineLeft + text.firstLineWidth + 2
    this.shown('ndMore', text.node.height > LINE)
  }

  didClickChat(): void {
    zqx.CodeBase.openDesignatedUI(CHAT_WAY)
  }
}

const NAME = colorText(textColor.onDark.stressed)
