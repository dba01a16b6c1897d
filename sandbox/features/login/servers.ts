import { dayStart, HOUR } from '../../clock'
import { languages } from '../../language'
import type { Calls } from '../../navigation'
import { allPlayers } from '../../player'
import { roleOf } from '../role/role'

const BUSY = -1
const FULL = -2
const NEW = -3
const MAINTENANCE = -4

const NAMES =
  'Dawnvale Firefly Moonbay Windmill Amberfield Whitedeer Saltmarsh Oldbridge Foxhill Larkspur Rainwater Thistledown ' +
  'Owlwood Silverbrook Honeycomb Starfall Nightingale Driftwood Snowdrop Copperleaf Lanternport Marigold'

/** Where clients send new players. */
export const NEWEST = 21
const STATES: Record<number, number> = { 2: FULL, 4: MAINTENANCE, [NEWEST]: NEW }

/** The time at which the newest server opens: ten o'clock tomorrow morning. */
const openingTime = () => dayStart() + 34 * HOUR

const servers = (host: string) =>
  NAMES.split(' ').map((name, i, { length }) => {
    const id = i + 1
    return {
      id,
      servid: id,
      name,
      url: `${host}/game/${id}`,
      state: id === length ? openingTime() : (STATES[id] ?? BUSY),
    }
  })

export const calls: Calls = {
  'Auth/GetServer'({ account = '' }, { host, language }) {
    languages.set(account, language)
    return {
      result: true,
      white: 0,
      serverlist: servers(host),
      accounlist: allPlayers()
        .filter((player) => player.account === account && roleOf(player).roleId > 0)
        .map((player) => ({
          serverid: player.server,
          roleid: roleOf(player).roleId,
          lastlogin: player.lastLogin,
          lastlogout: player.lastLogout,
        })),
    }
  },
}
