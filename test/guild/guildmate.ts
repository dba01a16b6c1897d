import { fightOf } from '../../sandbox/features/battle/battle'
import { enrol, guildOf, MEMBER, newMember } from '../../sandbox/features/guild/guilds'
import { roleOf } from '../../sandbox/features/role/role'
import { makeVeteran } from '../../sandbox/features/role/veteran'
import { handlerOf } from '../../sandbox/handlers'
import { playerOf } from '../../sandbox/player'
import type { Messages, Payloads } from '../../src/protocol'
import { player } from '../play'

/** Another player joins the guild, and acts as the test says. */
export function guildmate(name: string) {
  const mate = playerOf(name)
  makeVeteran(mate, name)
  mate.join({ send() {}, close() {} })
  enrol(guildOf(player)!, newMember(roleOf(mate).roleId, MEMBER))
  const ask = <Name extends keyof Messages>(request: Name, record: Payloads[Name]) =>
    handlerOf(mate, request, record as never)!(mate, record as never)
  return {
    says: (msg: string) => ask('Chat.MsgSendAMReq', { msg }),
    fightsGuardian() {
      ask('AllianceSweep.MsgBattleBossReq', {})
      for (let next = fightOf(mate)?.next; next; next = fightOf(mate)?.next)
        ask('Battle.MsgUnitActionReq', { uid: next.uid })
      ask('Battle.MsgBattleResultReq', {})
    },
  }
}
