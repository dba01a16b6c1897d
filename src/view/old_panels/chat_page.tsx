/*
 * Lets the player read four chat rooms and send a line to the chosen one. A single Choice runs the
 * buttons: it asks admits before it takes a room and redraws afterwards, and the other methods
 * find the present room through its index. A line to be sent passes the checks in send, then the
 * SDK's check of its words, and only then goes to the server. The holder of the page calls enter
 * to label the buttons and mark a room.
 */
import { EditBox, type NodeProps, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Choice } from '../../core/component/choice'
import { Btn, type Caption, Field, List, painted, worded } from '../../core/kit'
import { hasGuild } from '../../mgrs/code_base/guild'
import { passLv } from '../../mgrs/code_base/role'
import { refuse, tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { common_btn_unit } from '../common/common_btn_unit'
import { common_chat_unit } from './common_chat_unit'

declare module '../../newStore' {
  interface DesignEvents {
    /** A list of the older panel's chat has been read. */
    ChatNoRedPoint: undefined
  }
}

interface Room {
  name: Caption
  /** The client's chat list. */
  list: number
  /** The server's; the guild has none. */
  channel?: number
  /**
   * Passed to the room's button as its `btnId`.
   */
  redKey?: number
  /** Why the player can't come in. */
  shut?(): Caption | false
}

const NO_GUILD = 1001242
const TOO_EARLY = 1001243
const NOT_OPEN: Caption = ['这个频道还没有开启', 'This channel isn’t open yet', '아직 열리지 않은 채널입니다']
const TOO_NEW: Caption = [
  '通过第50关后可以发言',
  'Clear stage 50 to chat',
  '스테이지 50을 클리어하면 채팅할 수 있습니다',
]
const TOO_FAST = 1001519

const STAGE_TO_SPEAK = 50
const STAGE_TO_CROSS = 350
const VALLEY_BUTTON = 1108
/** Seconds between two lines. */
const COOL_DOWN = 3
const CHAT_WORDS = 1
const GIFT_CODE = /^CDK[A-Za-z0-9]*$/

const ROOMS: readonly Room[] = [
  { name: ['世界', 'World', '월드'], list: 2, channel: 1 },
  { name: ['公会', 'Guild', '길드'], list: 3, redKey: 20014, shut: () => !hasGuild() && NO_GUILD },
  {
    name: ['跨服', 'Realms', '통합'],
    list: 6,
    channel: 4,
    redKey: 20015,
    // The && both tests and picks the reason: stage 349 yields TOO_EARLY, stage 350 yields false,
    // and false means open.
    shut: () => passLv() < STAGE_TO_CROSS && TOO_EARLY,
  },
  {
    name: ['灯谷', 'Valley', '골짜기'],
    list: 7,
    channel: 7,
    shut: () => !zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose(VALLEY_BUTTON) && NOT_OPEN,
  },
]

/** The chat tab of the older panel: four rooms, and the player's own line. */
export class ChatPage extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <node left={0} right={0} top={68} bottom={92} use={painted('card')}>
          <List
            name="lines"
            cell="common_chat_unit"
            empty={['还没有人说话', 'It’s quiet here. Say something!', '아직 대화가 없습니다']}
            emptyIcon="icon-chat"
            ending={['来聊几句吧', 'Join the conversation!', '대화에 참여해 보세요']}
            gap={6}
            left={20}
            right={20}
            top={18}
            bottom={20}
            enterAnim={false}
          />
        </node>
        <row top={0} gap={4}>
          {ROOMS.map((_, at) => (
            <prefab is="common_btn_unit" name={`room${at}`} />
          ))}
        </row>
        <row bottom={8} gap={12}>
          <Field
            name="editText"
            width={500}
            maxLength={160}
            returnKey="send"
            placeholder={1001975}
            returned="send"
          />
          <Btn as="small" kind="gold" text={['发送', 'Send', '보내기']} click="send" />
        </row>
      </node>
    )
  }

  /**
   * Buttons and rooms are matched by index alone, so the order of ROOMS is also the order of the
   * buttons.
   */
  private readonly rooms = new Choice(
    ROOMS.map((_, at) => this.part(`room${at}`, common_btn_unit)),
    { may: (_, at) => admits(ROOMS[at]!), chosen: () => this.draw() },
  )
  /** When the last line was sent. */
  private sentAt = Number.NEGATIVE_INFINITY

  override initWidget(): void {
    for (const name of ['MsgWorldChatUpdate', 'MsgAMUpdate', 'MsgAMSystemUpdate'] as const)
      this.addStateLister(() => this.draw(), name)
  }

  /** A room that is shut leaves the player in the first. */
  enter(room = Math.max(0, this.rooms.index)): void {
    this.rooms.show(ROOMS.map(({ name, redKey }) => ({ name: worded(name), btnId: redKey })))
    // admits tells the player why a room is shut, so a refused room shows its message and then the
    // first one is marked. A number outside ROOMS ends in the first room as well, without a
    // message.
    this.rooms.mark(ROOMS[room] && admits(ROOMS[room]) ? room : 0)
    this.draw()
  }

  private draw(): void {
    const room = ROOMS[this.rooms.index]
    // Messages also arrive while another tab is open. Drawing then would mark lines as read that
    // the player hasn't seen.
    if (!room || !this.node.active) return
    const lines = zqx.DataMgr.getDataInst('Chat').getChatData(room.list)
    zqx.NewStore.triggerDesignListener('ChatNoRedPoint')
    for (const line of lines) line.read = true
    // The last index is passed as the place to show, where other lists pass 0 for the top; an
    // empty room passes -1.
    this.list('lines', common_chat_unit).showItem([...lines], lines.length - 1)
  }

  send(): void {
    const field = this.part('editText', EditBox)
    // Read once, before the check of the words answers, so a change of room in the meantime
    // doesn't redirect the line. A missing channel means the guild, which has its own condition
    // and its own request below.
    const channel = ROOMS[this.rooms.index]?.channel
    const msg = zqx.CodeBase.clearRtProto(field.string)
    if (!msg.trim()) return
    // At stage 49 "hello" is barred while "CDK7a" passes, because a line made only of CDK and
    // further letters or digits skips the stage rule. The guild is tested again here, since the
    // player may have left it after entering the room.
    const barred = channel
      ? passLv() < STAGE_TO_SPEAK && !GIFT_CODE.test(msg) && TOO_NEW
      : !hasGuild() && NO_GUILD
    if (barred) {
      field.string = ''
      return tell(barred)
    }
    // With a line sent at 100, a try at 102 is refused and one at 103 passes. The text stays in
    // the field for another try, unlike a barred one, which is cleared. The first line always
    // passes, as sentAt starts at minus infinity.
    if (zqx.CodeBase.getServTimes() - this.sentAt < COOL_DOWN) return tell(TOO_FAST)
    zqx.SdkMgr.checkComments(msg, channel ?? 0, CHAT_WORDS, ({ result, msg: refusal }) => {
      if (!result) return refuse(refusal ?? '')
      // The wait starts only once the words are accepted, so a refused line costs the player no
      // time.
      this.sentAt = zqx.CodeBase.getServTimes()
      if (channel) zqx.Net.request(Proto_MAP.Chat.MsgSendWorldChatReq, { channel, msg })
      else zqx.Net.request(Proto_MAP.Chat.MsgSendAMReq, { msg })
      // The answer may come after the page is gone; the line is still sent, but the field can't be
      // touched any more.
      if (this.isValid) field.string = ''
    })
  }
}

/**
 * More than a question: a refusal shows its reason at once, so call it only when the player is
 * about to enter a room.
 */
function admits(room: Room): boolean {
  const why = room.shut?.()
  if (why) tell(why)
  return !why
}
