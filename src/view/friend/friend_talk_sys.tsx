/*
 * Shows the private conversation with one player and sends what is typed. The id from initData
 * selects the partner, the stored messages and the receiver, so it must be set before showTalk
 * runs. showTalk, tied to 'MsgPMUpdate', reads the messages, lets showPartner fill the header, and
 * then hands the lines to the list. A sent message goes through several refusals and a check of
 * its words before the request leaves, and nothing here adds it to the list directly.
 */
import { EditBox } from '#engine'
import { Avatar, Btn, Field, FullView, List, painted, Txt } from '../../core/kit'
import { globals } from '../../global'
import { oneLine } from '../../mgrs/code_base/players_words'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, spoken, type Translated, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { configRow } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { ChatPace } from '../chat'
import { view_base } from '../view_base'
import { friend_talk_unit, type Message } from './friend_talk_unit'
import { friends, isAmong } from './people'

declare module '../../newStore' {
  interface DesignEvents {
    /** The player has read what a friend wrote. */
    ReadFriendMsg: undefined
  }
}

export const layout = (
  <FullView title={['私聊', 'Private chat', '귓속말']}>
    <node left={0} right={0} top={0} height={128} use={painted('row')}>
      <Avatar name="avatar" size={96} left={14} centerY={3} />
      <row left={124} top={24} gap={12}>
        <Txt name="txtName" as="rowTitle" />
        <Txt name="txtVip" as="badge" role="stressed" />
      </row>
      <row left={124} bottom={26} gap={14}>
        <Txt name="txtLevel" as="note" role="note" />
        <Txt name="txtPower" as="note" role="note" />
      </row>
      <Btn
        name="btnUnfriend"
        text={['删除好友', 'Unfriend', '친구 삭제']}
        as="small"
        kind="red"
        right={16}
        centerY={3}
        click="removeFriend"
      />
    </node>
    <node left={0} right={0} top={140} bottom={100} use={painted('card')}>
      <List
        name="talk"
        empty={['打个招呼吧', 'Say hello!', '인사를 건네 보세요']}
        ending={['继续聊吧', 'Keep the talk going!', '이야기를 이어 가 보세요']}
        emptyIcon="icon-chat"
        cell="friend_talk_unit"
        left={14}
        right={14}
        top={16}
        bottom={20}
        enterAnim={false}
      />
    </node>
    <row centerX={0} bottom={8} gap={12}>
      <Field
        name="editText"
        width={500}
        maxLength={160}
        returnKey="send"
        placeholder={['请输入内容', 'Type a message', '내용을 입력하세요']}
        returned="send"
      />
      <Btn as="small" kind="gold" text={['发送', 'Send', '보내기']} click="send" />
    </row>
  </FullView>
)

const POWER = 1001496
const LEVEL_TOO_LOW = 1001181
const BLANK = 1036532
const TOO_FAST = 1001519
const NO_FRIEND = [
  '不是好友,不能聊天',
  'You can only chat with friends',
  '친구와만 대화할 수 있습니다',
] as const
const STRANGER: Translated = ['陌生的训练师', 'A trainer', '낯선 트레이너']
const NO_FRIEND_YET: Translated = ['还不是好友', 'Not a friend', '친구가 아님']
const REMOVE = 1001564

/**
 * The level itself is enough: a trainer of level 15 may write, one of level 14 is refused.
 */
const LEAST_LEVEL = 15
const CHAT_WORDS = 1
/** Its seventh and eighth characters: how many messages a conversation keeps. */
const MESSAGES_KEPT = 10205
/** Seconds without a message before a time is shown again. */
const PAUSE = 240

/** The conversation with a friend. */
export class friend_talk_sys extends view_base {
  private readonly editText = this.part('editText', EditBox)
  private readonly pace = new ChatPace()
  private roleId = 0

  /**
   * Opened without an id, the view works with 0 as the partner's id.
   */
  override initData({ roleId }: { roleId?: number } = {}): void {
    this.roleId = roleId ?? 0
  }

  override initWidget(): void {
    this.nowAndAt(this.showTalk, 'MsgPMUpdate')
  }

  /** Of somebody who is no friend, only the messages tell. */
  private showPartner(talk: readonly Message[]): void {
    // Matching by sender skips the trainer's own lines, and findLast takes the partner's latest
    // message, so a stranger appears with the name and head last seen.
    const isPartner = ({ roleId }: { roleId: number }) => roleId === this.roleId
    const friend = friends().find(isPartner)
    const { head, name = '' } = friend ?? talk.findLast(isPartner) ?? {}
    this.part('avatar', Avatar).show({ head })
    // The test is for an empty text, not only a missing one, so a name of which oneLine leaves
    // nothing also gives way to the stranger's title.
    this.write('txtName', oneLine(name) || spoken(STRANGER))
    this.write('txtLevel', friend ? `Lv.${friend.lv}` : spoken(NO_FRIEND_YET))
    // For a stranger this passes undefined instead of a text, while a friend without the value
    // reads "VIP 0".
    this.write('txtVip', friend && `VIP ${friend.vip || 0}`)
    this.write('txtPower', friend && text(POWER, friend.power || 0))
    this.shown('btnUnfriend', !!friend)
  }

  private showTalk(): void {
    const talk: Message[] = zqx.DataMgr.getDataInst('Chat').readPrivateChat(this.roleId)
    // Must come before the cut below: a partner who is no friend is known only from the messages,
    // and the last one of theirs may be among those dropped.
    this.showPartner(talk)
    // A content of "10,20,30" gives 30. A missing row gives an empty text and so 0, and a piece
    // that is no number gives NaN; both leave the talk uncut.
    const kept = Number(String(configRow(MESSAGES_KEPT)?.content ?? '').slice(6, 8))
    // With 30 to keep and 42 messages, the first 12 go and the end of the talk stays.
    if (kept) talk.splice(0, Math.max(0, talk.length - kept))
    for (const [i, message] of talk.entries()) {
      // Needs a message before it, so a single line counts as the first and not as the last.
      const last = i > 0 && i === talk.length - 1
      // Set anew for every line on each pass. The last line gets a time only if more than 240
      // seconds passed since the one before: 241 will do, 240 won't.
      message.showTime = i === 0 || (last && message.time - talk[i - 1]!.time > PAUSE)
    }
    this.list('talk', friend_talk_unit).showItem(
      talk.map((msg) => ({ type: 1, msg })),
      talk.length - 1,
    )
    zqx.NewStore.triggerDesignListener('ReadFriendMsg')
  }

  send(): void {
    const { editText, roleId } = this
    // Looked up at each press, since the friendship may have ended while the conversation was
    // open.
    if (!isAmong(friends(), roleId)) return refuse(NO_FRIEND)
    if ((roleData().lv ?? 0) < LEAST_LEVEL) {
      // Only this refusal empties the field; after the others the words stay there to be changed
      // or sent again.
      editText.string = ''
      return refuse(LEVEL_TOO_LOW)
    }
    const msg = zqx.CodeBase.clearRtProto(editText.string)
    // Tests the text as clearRtProto returned it, and refuses one that is empty or holds nothing
    // but spaces.
    if (/^ *$/.test(msg)) return refuse(BLANK)
    // Asked last, so a message refused above never reaches the pace.
    if (!this.pace.allows()) return refuse(TOO_FAST)
    // The answer comes through a callback, by which time the view may be gone. The message still
    // goes to the partner noted at the press, but the field is touched only while the view is
    // valid.
    zqx.SdkMgr.checkComments(msg, globals.nowChannel, CHAT_WORDS, ({ result, msg: refusal }) => {
      if (!result) return refuse(refusal ?? '')
      globals.lastPMRoleId = roleId
      zqx.Net.request(Proto_MAP.Chat.MsgSendPMReq, { roleId, msg })
      if (this.isValid) editText.string = ''
    })
  }

  removeFriend(): void {
    zqx.ViewMgr.showAlert({
      describe: text(REMOVE),
      final: true,
      // Runs only on the player's consent, and reads the id at that moment.
      sureCallback: () => zqx.Net.request(Proto_MAP.Friend.MsgRemoveFriendReq, { roleId: this.roleId }),
    })
  }
}
