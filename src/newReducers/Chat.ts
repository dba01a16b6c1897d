import { globals } from '../global'
import { isMe } from '../mgrs/code_base/role'
import type { Reducer, State } from '../newReducer'
import type { Chat } from '../protocol'
import { zqx } from '../zqx'
import { ChatDatas, type ChatEntry, type ChatLine, channels2c, GUILD_LIST } from './chat_datas'
import { wrap } from './forms'

declare module '../newReducer' {
  interface States {
    ChatInfo: {
      chatData: typeof ChatDatas
      /** Private messages by partner. */
      privateChat: Record<number, (Chat.MsgPMUpdate & { read: boolean })[]>
      chatPMR: Chat.MsgPMRsp
    }
  }
}

type ChatInfo = State<'ChatInfo'>

const ENTRIES_KEPT = 80

const timeOf = ({ msg }: ChatEntry) => msg.expired ?? msg.time ?? 0

function addToList(list: ChatEntry[], entry: ChatEntry) {
  list.push(entry)
  list.sort((a, b) => timeOf(a) - timeOf(b))
  if (list.length > ENTRIES_KEPT) list.shift()
  // who has read an entry has read what came before it
  for (let i = 1; list[i]?.read; i++) list[i - 1]!.read = true
}

/** What was said before a login may come without its time. */
const sameMoment = (a: ChatLine, b: ChatLine) =>
  (a.time ?? a.expired) === undefined ||
  (a.time !== undefined && a.time === b.time) ||
  (a.expired !== undefined && a.expired === b.expired)

const sameLine = (a: ChatLine, b: ChatLine) =>
  a.roleId === b.roleId &&
  a.txtId === b.txtId &&
  a.msg === b.msg &&
  (a.str ?? []).join('\n') === (b.str ?? []).join('\n') &&
  sameMoment(a, b)

/** Puts an entry into every list that shows it, unless its own list has it already. */
function addEntry(state: ChatInfo, entry: ChatEntry, number: number | undefined) {
  state.chatData = ChatDatas
  const own = number ? ChatDatas[number] : undefined
  if (!entry.isAmSys && own?.some(({ msg }) => sameLine(entry.msg, msg))) return
  const lists = new Set([ChatDatas[0]!])
  if (entry.channel === 1 || entry.channel === 3) lists.add(ChatDatas[7]!)
  if (own) lists.add(own)
  for (const list of lists) addToList(list, entry)
}

const worldChat =
  (read: boolean) =>
  (state: ChatInfo, { msgList }: Chat.MsgWorldChatUpdate) => {
    for (const { channel, msg } of msgList) {
      if (!read) msg.expired ??= zqx.CodeBase.getServTime()
      if (channel === 12 && msg.servId) msg.name = `S${msg.servId}.${msg.name}`
      addEntry(state, { channel, msg, read }, channels2c[channel])
    }
    return state
  }

const guildChat =
  (isRead: (line: Chat.AMData) => boolean) =>
  (state: ChatInfo, { list }: Chat.MsgAMUpdate) => {
    for (const msg of list) addEntry(state, { msg, isAm: true, read: isRead(msg) }, GUILD_LIST)
    return state
  }

const isOwn = ({ roleId }: { roleId: number }) => isMe(roleId)

/** To whom the player has said what comes back now. */
function partnerOfLast(): number | null {
  const sent = zqx.Net?.requests?.answered?.payload as Chat.MsgSendPMReq | undefined
  return sent?.roleId ?? globals.lastPMRoleId
}

export const reducer: Reducer<'Chat'> = {
  MsgWorldChatUpdate: worldChat(false),
  MsgWorldChatLog: worldChat(false),
  MsgLoginWorldChat: worldChat(true),

  MsgPVPSystemUpdate(state, message) {
    const msg = Object.assign(message, { isPvp: true, time: zqx.CodeBase.getServTimes() })
    addEntry(state, { channel: 3, msg }, channels2c[3])
    return state
  },

  MsgAMUpdate: guildChat(isOwn),
  MsgAMLogin: guildChat(() => true),
  MsgAMSystemUpdate(state, msg) {
    addEntry(state, { msg, isAmSys: true }, GUILD_LIST)
    return state
  },

  MsgPMRsp: wrap('chatPMR'),
  MsgPMUpdate(state, message) {
    const read = isOwn(message)
    const partner = read ? partnerOfLast() : message.roleId
    if (!partner) return
    state.privateChat ??= {}
    state.privateChat[partner] ??= []
    state.privateChat[partner].push(Object.assign(message, { read }))
    return state
  },
}
