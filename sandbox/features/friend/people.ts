import type { Friend } from '../../../src/protocol'
import { HOUR, now } from '../../clock'
import { allPlayers, type Player } from '../../player'
import { strollers } from '../map/strollers'
import { roleOf } from '../role/role'

/** How long the trainers whom no player leads have been away. */
const AWAY = [0, 0, 0, 2, 0, 30, 5 * 24, 0, 20 * 24]

const strangers = () =>
  strollers.map(({ look: { roleId, name, head }, lv }, i): Friend.FriendData => {
    const hours = AWAY[i % AWAY.length]!
    const lastlogout = hours && now() - hours * HOUR
    return { roleId, id: i + 1, name, head, lv, vip: i % 6, power: lv * 120, lastlogout }
  })

export function personOf(player: Player): Friend.FriendData {
  const { roleId, name, head, lv, vip, power } = roleOf(player)
  return { roleId, id: roleId, name, head, lv, vip, power, lastlogout: player.online ? 0 : player.lastLogout }
}

export const playerWith = (roleId: number) => allPlayers().find((player) => roleOf(player).roleId === roleId)

/** Everybody who plays on this server. */
export const everybody = (): Friend.FriendData[] => [
  ...allPlayers()
    .filter((player) => roleOf(player).roleId > 0)
    .map(personOf),
  ...strangers(),
]
