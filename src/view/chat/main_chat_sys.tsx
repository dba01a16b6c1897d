import { EditBox, LabelOutline, type Node, type NodeRecord } from '#engine'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Btn, type Caption, Field, List, Piece, Pop, painted, pressable, Txt } from '../../core/kit'
import { hasGuild } from '../../mgrs/code_base/guild'
import { isMe, roleData } from '../../mgrs/code_base/role'
import { refuse, spoken, text } from '../../mgrs/code_base/say'
import { WORLD_LIST } from '../../mgrs/data/chat_data'
import { Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { ChatPace } from './chat_pace'
import { type ChatCell, main_chat_talk_unit } from './main_chat_talk_unit'

/** The server's channels, and the lists that show them. */
const WORLD = 1
const GUILD = 3
const LISTS = { [WORLD]: WORLD_LIST, [GUILD]: 3 }

const LEAST_LEVEL = 15
const PLACEHOLDER = ['请输入内容', 'Type a message', '내용을 입력하세요'] as const
const TIPS = { blank: 1001178, noGuild: 1001180, level: 1001181, pace: 1001519 }
/** What the word check is asked for. */
const CHAT_WORDS = 1

const isTooYoung = () => (roleData().lv ?? 0) < LEAST_LEVEL

interface TabProps {
  name: string
  text: Caption
  looks: [string, string]
  x: number
  data: string
}

const Tab = ({ name, text, looks: pictures, x, data }: TabProps): NodeRecord => (
  <sprite
    name={name}
    left={x}
    top={0}
    width={160}
    height={76}
    use={[looks(...pictures), pressable(['clickChatTypeBtn', data])]}
  >
    <Txt text={text} as="tab" dark />
    <Piece is="dot" right={4} top={4} hidden />
  </sprite>
)

export const layout = (
  <Pop width={688} title={['聊天', 'Chat', '채팅']} gap={12}>
    <node width={624} height={780}>
      <Tab
        name="spBtnWorld"
        text={['世界', 'World', '월드']}
        looks={['skin/tab-on', 'skin/tab-off']}
        x={28}
        data="0"
      />
      <Tab
        name="spBtnGuild"
        text={['公会', 'Guild', '길드']}
        looks={['skin/tab-off', 'skin/tab-on']}
        x={194}
        data="1"
      />
      <node left={0} right={0} top={68} bottom={0} use={painted('card')}>
        <List
          name="vwScroll"
          empty={['还没有人说话', 'It’s quiet here. Say something!', '아직 대화가 없습니다']}
          ending={['来聊几句吧', 'Join the conversation!', '대화에 참여해 보세요']}
          emptyIcon="icon-chat"
          cell="main_chat_talk_unit"
          left={14}
          right={14}
          top={14}
          bottom={20}
        />
      </node>
    </node>
    <row gap={12}>
      <Field name="chat_box" width={452} maxLength={160} returnKey="send" returned="ClickChatSendBtn" />
      <Btn as="small" kind="gold" text={['发送', 'Send', '보내기']} click="ClickChatSendBtn" />
    </row>
  </Pop>
)

/** So near to the end of the list the player follows the talk. */
const NEAR = 20

/** The talk of the world and of the guild, and the player's part in it. */
export class main_chat_sys extends view_base {
  private readonly vwScroll = this.list('vwScroll', main_chat_talk_unit)
  private readonly chat_box = this.part('chat_box', EditBox)
  private readonly pace = new ChatPace()
  private chatType: keyof typeof LISTS = WORLD
  private cells: ChatCell[] = []
  /** The list stays at its end while lines come. */
  private follows = true

  override initWidget(): void {
    const list = this.vwScroll
    list.enterAnim = false
    list.compareData = (cell, shown) => cell === shown
    list.setKeyFinder((cell, key) => cell === key)
    list.node.on('scroll-began', () => {
      this.follows = false
    })
    list.node.on('scroll-ended', () => {
      this.follows = list.range.y - list.offset.y < NEAR
    })
    list.content?.on('size', () => {
      if (this.follows) list.scrollTo({ y: Number.POSITIVE_INFINITY }, 0.25)
    })
    for (const lines of ['MsgWorldChatUpdate', 'MsgLoginWorldChat', 'MsgAMUpdate', 'MsgAMLogin'] as const)
      this.addStateLister(() => this.addLines(), lines)
    this.follow(() => {
      this.chat_box.placeholder = isTooYoung() ? text(TIPS.level) : spoken(PLACEHOLDER)
    })
    this.showChat()
  }

  clickChatTypeBtn(_event: unknown, tab: string): void {
    const chatType = tab === '1' ? GUILD : WORLD
    if (chatType === this.chatType) return
    if (chatType === GUILD && !hasGuild()) return this.refuse(TIPS.noGuild)
    this.chatType = chatType
    this.showChat()
  }

  private refuse(tip: number | string = ''): void {
    refuse(tip)
  }

  // The lines

  private showChat(): void {
    this.cells = this.readCells()
    this.follows = true
    this.vwScroll.showItem(this.cells, this.cells.length - 1)
    this.showTabs()
  }

  /** What the player reads further up stays where it is, until he speaks. */
  private addLines(): void {
    const cells = this.readCells()
    for (const cell of this.cells) if (!cells.includes(cell)) this.vwScroll.removeItem(cell)
    for (const [at, cell] of cells.entries()) {
      if (this.cells.includes(cell)) continue
      if (isMe(cell.msg.msg.roleId)) this.follows = true
      this.vwScroll.addItemData(cell, at)
    }
    this.cells = cells
    this.showTabs()
  }

  private readCells(): ChatCell[] {
    const known = new Map(this.cells.map((cell) => [cell.msg, cell]))
    const lines = zqx.DataMgr.getDataInst('Chat').readChat(LISTS[this.chatType])
    return lines.map((msg) => known.get(msg) ?? { type: 0, msg })
  }

  /** The chosen tab lies over the card; another one has a dot while it holds something new. */
  private showTabs(): void {
    const tabs = { [WORLD]: this.part('spBtnWorld'), [GUILD]: this.part('spBtnGuild') }
    for (const type of [WORLD, GUILD] as const) {
      const tab = tabs[type]
      const chosen = type === this.chatType
      tab.getComponent(SpriteList)!.index = this.chatType === GUILD
      tab.zIndex = chosen ? 1 : -1
      const [name, dot] = tab.children as [Node, Node]
      name.color = textColor[chosen ? 'onPage' : 'onDark'].normal
      name.getComponent(LabelOutline)!.enabled = !chosen
      dot.active = !chosen && zqx.DataMgr.getDataInst('Chat').hasUnread(LISTS[type])
    }
  }

  // The player's own line

  ClickChatSendBtn(): void {
    const { chatType, chat_box } = this
    const text = zqx.CodeBase.clearRtProto(chat_box.string)
    if (/^ *$/.test(text)) return this.refuse(TIPS.blank)
    if (!this.pace.allows()) return this.refuse(TIPS.pace)
    if (isTooYoung()) {
      chat_box.string = ''
      return this.refuse(TIPS.level)
    }
    zqx.SdkMgr.checkComments(text, chatType, CHAT_WORDS, ({ result, msg }) => {
      if (!result) return this.refuse(msg)
      send(chatType, text)
      if (this.isValid) chat_box.string = ''
    })
  }
}

function send(chatType: number, msg: string): void {
  const { MsgSendWorldChatReq, MsgSendAMReq } = Proto_MAP.Chat
  if (chatType === GUILD) zqx.Net.request(MsgSendAMReq, { msg })
  else zqx.Net.request(MsgSendWorldChatReq, { msg, channel: chatType })
}
