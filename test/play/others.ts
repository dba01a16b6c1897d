import { connect } from '../../sandbox/game'
import type { Player } from '../../sandbox/player'
import { newToken } from '../../sandbox/tokens'
import { type Payloads, packFrame } from '../../src/protocol'
import { idOf, type Name } from './wire'

/** Somebody else logs in, without a screen; gives what asks the world in that name. */
export function comes({ account, server }: Player) {
  const line = connect(server, { send() {}, close() {} })
  const ask = <N extends Name>(name: N, record: Payloads[N]) =>
    line.receive(packFrame({ id: idOf(name), name, record }))
  ask('Login.MsgLoginReq', {
    accountId: account,
    token: newToken(account),
    serverId: 1,
    platform: '',
    subplat: '',
  })
  ask('Activity.MsgActListReq', { roleId: 0 })
  return ask
}
