import type { Role } from '../../../src/protocol'
import { blank } from '../../blank'
import { now, today } from '../../clock'
import { tellFeatures } from '../../feature'
import type { Handlers } from '../../game'
import { allPlayers, type Player, state } from '../../player'
import type { Commands } from '../gm/commands'

declare module '../../feature' {
  interface Moments {
    /** Adds what every new trainer has of this feature. */
    newcomer(player: Player): void
  }
}

/** The servers are some days older than the world. */
const serverDay = () => 6 + today()

/** The trainer of an account; its role id is 0 until it has been created. */
export const roleOf = state(
  (player): Role.MsgRoleDataRsp => ({
    ...blank('Role.MsgRoleDataRsp'),
    lv: 1,
    trainerlv: 1,
    defaultteam: 1,
    openSerDay: serverDay(),
    servId: player.server,
    realServId: player.server,
    gold: 600,
    coin: 20_000,
    cardexp: 5_000,
    // Since when the trainer rests, and what was gathered meanwhile.
    hangrwd: [now(), 0, 0],
  }),
)

/** The players who have a trainer. */
export const trainers = () => allPlayers().filter((player) => roleOf(player).roleId > 0)

export const playerWith = (roleId: number) => trainers().find((player) => roleOf(player).roleId === roleId)

/** Also if it is the player's own. */
export const isNameTaken = ({ server }: Player, name: string) =>
  allPlayers().some((other) => other.server === server && roleOf(other).name === name)

let lastRoleId = 100_000

/** Sex 1 is a boy, 2 a girl. */
export function createRole(player: Player, name: string, sex: number) {
  const isNew = roleOf(player).roleId === 0
  Object.assign(roleOf(player), {
    roleId: ++lastRoleId,
    name,
    sex,
    head: sex,
    wardrobe: sex,
    title: 1,
  })
  if (isNew) player.quietly(() => tellFeatures('newcomer', player))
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

export const midnight = (player: Player) => changeRole(player, { openSerDay: serverDay() })

/** Only what is a number already. */
function setField(player: Player, field = '', value = '') {
  const known = typeof Reflect.get(roleOf(player), field) === 'number'
  if (known && /^\d+$/.test(value)) changeRole(player, { [field]: Number(value) })
  else player.refuse()
}

const LAST_RANK = 3

export const commands: Commands = {
  setrolelv: (player, lv) => setField(player, 'lv', lv),
  roledata(player, field, value) {
    // So the console's button asks for the next rank.
    if (field === 'trainerlv' && value === '1')
      changeRole(player, { trainerlv: Math.min(LAST_RANK, roleOf(player).trainerlv + 1) })
    else setField(player, field, value)
  },
}
