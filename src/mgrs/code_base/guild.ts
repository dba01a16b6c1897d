import { Proto_MAP, type Role } from '../../protocol'
import { zqx } from '../../zqx'
import { roleData } from './role'

/** The smaller, the higher. */
export const Position = { leader: 1, deputy: 2, member: 3 } as const

export const GUILD_CAMP = 30001

/** 0 without a guild. */
export const guildId = () => roleData().aid ?? 0

export const hasGuild = () => guildId() > 0

export const ownPosition = () => roleData().allipos || Position.member

/** Leader and deputies decide on applicants and write the declaration. */
export const leadsGuild = () => hasGuild() && ownPosition() < Position.member

/** The player has asked to leave the guild, and lacks the answer. */
export const isLeavingGuild = () =>
  [Proto_MAP.Alliance.MsgQuitReq, Proto_MAP.Alliance.MsgDismissReq].some((asked) =>
    zqx.Net.requests.awaits(asked),
  )

/** The record of the player's guild, once a list of guilds has come. */
export const ownGuild = () => zqx.DataMgr.getDataInst('Role').getAliData(guildId()) || undefined

/** The guild that a push gives the role: 0 for none, nothing when it is about other things. */
export function guildSetBy({ data }: Role.MsgRoleAttrUpdate): number | undefined {
  const change = data.findLast(({ name }) => name === 'aid')
  return change && Number(change.value)
}
