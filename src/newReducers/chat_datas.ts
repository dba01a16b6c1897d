import type { Chat } from '../protocol'

/** What any kind of chat message may bring. */
export interface ChatLine
  extends Partial<Chat.AMData & Omit<Chat.WorldChatData | Chat.MsgAMSystemUpdate, 'txtId'>> {
  txtId?: string | number
  str?: string[]
  expired?: number
  servId?: number
  /** A notice of a battle between players. */
  isPvp?: boolean
}

export interface ChatEntry {
  /** Server channel; guild messages have none. */
  channel?: number
  msg: ChatLine
  read?: boolean
  /** The client's own line at the head of the list. */
  isSys?: boolean
  /** A guild message. */
  isAm?: boolean
  /** A system line of the guild. */
  isAmSys?: boolean
}

/** Chat entries by list: 0 all, 2 world, 3 guild, 6 cross-server, 7 the channels 1, 3 and 7. */
export const ChatDatas: ChatEntry[][] = Array.from({ length: 8 }, () => [])
export const GUILD_LIST = 3

/** Server channel to its list. */
export const channels2c: Record<number, number> = { 1: 2, 3: 1, 4: 6, 5: 4, 7: 7, 11: 2, 12: 6, 13: 1 }

export function InitChatDatas() {
  for (const list of ChatDatas) list.length = 0
}
