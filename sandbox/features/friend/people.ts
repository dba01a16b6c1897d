import type { Friend } from '../../../src/protocol'
import type { Player } from '../../player'
import { lastLogoutOf, strollers } from '../map/strollers'
import { roleOf, trainers } from '../role/role'

const strangers = () =>
  strollers.map((stroller, i): Friend.FriendData => {
    const {
      look: { roleId, name, head },
      lv,
      vip,
      power,
    } = stroller
    return { roleId, id: i + 1, name, head, lv, vip, power, lastlogout: lastLogoutOf(stroller) }
  })

export function personOf(player: Player): Friend.FriendData {
  const { roleId, name, head, lv, vip, power } = roleOf(player)
  return { roleId, id: roleId, name, head, lv, vip, power, lastlogout: player.online ? 0 : player.lastLogout }
}

/** Everybody who plays on this server. */
export const everybody = (): Friend.FriendData[] => [...trainers().map(personOf), ...strangers()]
