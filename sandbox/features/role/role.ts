import type { Role } from '../../../src/protocol'
import { blank } from '../../blank'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'

/** The trainer of an account; its role id is 0 until it has been created. */
export const roleOf = state(
  (player): Role.MsgRoleDataRsp => ({
    ...blank('Role.MsgRoleDataRsp'),
    lv: 1,
    trainerlv: 1,
    defaultteam: 1,
    openSerDay: 6,
    servId: player.server,
    realServId: player.server,
    gold: 600,
    coin: 20_000,
    cardexp: 5_000,
    // Since when the trainer rests, and what was gathered meanwhile.
    hangrwd: [Math.floor(Date.now() / 1000), 0, 0],
  }),
)

let nextRoleId = 100_001

/** Sex 1 is a boy, 2 a girl. */
export function createRole(player: Player, name: string, sex: number) {
  Object.assign(roleOf(player), {
    roleId: nextRoleId++,
    name,
    sex,
    head: sex,
    wardrobe: sex,
    title: 1,
  })
}

/** Changes what is known of the trainer, and tells the client. */
export function changeRole(player: Player, change: Partial<Role.MsgRoleDataRsp>) {
  Object.assign(roleOf(player), change)
  const data = Object.entries(change).map(([name, value]) => ({ name, value: String(value) }))
  player.send('Role.MsgRoleAttrUpdate', { data })
}

export const messages: Handlers = {
  'Role.MsgRoleDataReq': (player) => player.send('Role.MsgRoleDataRsp', roleOf(player)),
}
