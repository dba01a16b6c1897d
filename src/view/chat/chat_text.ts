import { NoticeChannels } from '../../global'
import { broadstStringHandler } from '../../mgrs/code_base/chat'
import { plain } from '../../mgrs/code_base/players_words'
import type { ChatEntry } from '../../newReducers/chat_datas'

/** Who speaks; the pictures of the chat stand in this order. */
export const Speaker = { system: 0, guild: 1, world: 2 } as const

export function speakerOf({ channel, msg, isSys, isAm, isAmSys }: ChatEntry): number {
  if (isAmSys) return Speaker.guild
  const notice = channel === undefined ? !msg.name : NoticeChannels.includes(channel)
  if (notice || isSys) return Speaker.system
  return isAm ? Speaker.guild : Speaker.world
}

/** What is said: the sender's own words, or the text that the tables have for it. */
export const textOf = ({ msg }: ChatEntry): string =>
  msg.msg === undefined ? broadstStringHandler(msg) : plain(msg.msg)
