import { fightOf } from '../../sandbox/features/battle/battle'
import { createRole } from '../../sandbox/features/role/role'
import { connect } from '../../sandbox/game'
import { type Player, playerOf } from '../../sandbox/player'
import { newToken } from '../../sandbox/tokens'
import { type Payloads, packFrame } from '../../src/protocol'
import { idOf, type Name } from './wire'

const makeBeginner = (player: Player, name: string) => createRole(player, name, 2)

/** Another trainer logs in, without a screen, and asks the world for what the test says. */
export function another(name: string, make: (player: Player, name: string) => void = makeBeginner) {
  const player = playerOf(name)
  make(player, name)
  const line = connect(player.server, { send() {}, close() {} })
  const ask = <N extends Name>(name: N, record: Payloads[N]) =>
    line.receive(packFrame({ id: idOf(name), name, record }))
  ask('Login.MsgLoginReq', {
    accountId: player.account,
    token: newToken(player.account),
    serverId: 1,
    platform: '',
    subplat: '',
  })
  return {
    player,
    ask,
    /** From the request that begins the battle to its result. */
    fight<N extends Name>(name: N, record: Payloads[N]) {
      ask(name, record)
      for (let next = fightOf(player)?.next; next; next = fightOf(player)?.next)
        ask('Battle.MsgUnitActionReq', { uid: next.uid })
      ask('Battle.MsgBattleResultReq', {})
    },
  }
}
