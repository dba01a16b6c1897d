/*
 * Lets a player seize passed gyms and be paid for holding one. Each player has a map of holds of
 * their own, at first with a few strollers in it. A request is checked, fought out if somebody
 * holds the gym, and settled by `seize`, which gives up the former gym and grants the new buff;
 * `midnight` then pays the holder and renews the buff.
 */
import type { Budokan } from '../../../src/protocol'
import { DAY, HOUR, MINUTE, now } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { tables, words } from '../../tables'
import { startBattle } from '../battle/battle'
import { teamFrom } from '../battle/teams'
import { type Counts, hasCount, useCount } from '../item/counts'
import { give } from '../item/goods'
import { strollers } from '../map/strollers'
import { roleOf } from '../role/role'
import { BATTLE, passedBy } from './gym'
import { gymTeamOf } from './gym_team'
import { buffOf, FIRST_GYM, GYM_IDS, GYM_POINTS, PROTECTION } from './gyms'

/**
 * Without an `occupierId` the gym is empty.
 */
type Hold = Budokan.occupiersData

export const SEIZES = 27

export const counts: Counts = {
  [SEIZES]: { name: words('道馆占领', 'gym takeovers', '도장 점령'), daily: 3, prices: [20, 40] },
}

/** By gym: the stroller who has held it for so long. */
const STRANGERS: Record<number, [stroller: number, seconds: number]> = {
  [FIRST_GYM + 1]: [1, DAY + 2 * HOUR],
  [FIRST_GYM + 2]: [4, 5 * MINUTE],
}

function firstHold(budokanId: number): Hold {
  const [stroller, seconds = 0] = STRANGERS[budokanId] ?? []
  // Compared with undefined, as 0 would be a valid place among the strollers.
  if (stroller === undefined) return { budokanId }
  const { look, power } = strollers[stroller]!
  return {
    budokanId,
    occupierId: look.roleId,
    name: look.name,
    head: look.head,
    power,
    startTime: now() - seconds,
  }
}

/** Each player has the gyms to themselves, with the strollers. */
const holdsOf = state(() => new Map(GYM_IDS.map((id) => [id, firstHold(id)])))

const ownHold = (player: Player) =>
  [...holdsOf(player).values()].find(({ occupierId }) => occupierId && occupierId === roleOf(player).roleId)

/** The buff of that gym in place of any other gym's. It is renewed every night. */
function grantBuff(player: Player, gym: number) {
  const role = roleOf(player)
  // `rolebuff` is a flat list of pairs, a buff and its end. Rounding the index down to an even one
  // finds the buff for both halves, so at 2 and 3 it looks at 2 and a pair stays or goes whole.
  const isOther = (_: number, at: number) => !GYM_IDS.map(buffOf).includes(role.rolebuff[at - (at % 2)]!)
  role.rolebuff = [...role.rolebuff.filter(isOther), buffOf(gym), now() + DAY]
  player.send('Role.MsgRoleListAttrUpdate', { data: [{ name: 'rolebuff', value: role.rolebuff }] })
}

function seize(player: Player, budokanId: number) {
  const { roleId, name, head, power } = roleOf(player)
  // Looked up before the map changes; afterwards the new hold could be found in its place.
  const before = ownHold(player)
  const data: Hold[] = [{ budokanId, occupierId: roleId, name, head, power, startTime: now() }]
  if (before) data.push({ budokanId: before.budokanId })
  for (const hold of data) holdsOf(player).set(hold.budokanId, hold)
  grantBuff(player, budokanId)
  player.send('Budokan.MsgUpdateOccupiersData', { data })
}

export function midnight(player: Player) {
  const gym = ownHold(player)?.budokanId
  if (!gym) return
  // The third gym, for example, pays 40 + 20 × 2 = 80 points.
  give(player, GYM_POINTS, tables.pavilion[gym]!.integral)
  grantBuff(player, gym)
}

export const messages: Handlers = {
  'Budokan.MsgGetOccupiersDataReq': (player) =>
    player.send('Budokan.MsgGetOccupiersDataRsp', { data: [...holdsOf(player).values()] }),

  'Budokan.MsgVieReq'(player, { budokanId }) {
    const hold = holdsOf(player).get(budokanId)
    if (!hold || hold === ownHold(player) || !passedBy(player).includes(budokanId)) return player.refuse()
    // An empty gym has no start and counts from 0, so it is never protected.
    if (now() - (hold.startTime ?? 0) < PROTECTION) return player.refuse()
    if (!hasCount(player, SEIZES)) return
    // The attempt is used up whether the battle is won or lost, and the gym changes hands only if
    // that succeeded.
    const settle = (won: boolean) => useCount(player, SEIZES) && won && seize(player, budokanId)
    const holder = strollers.find(({ look }) => look.roleId === hold.occupierId)
    // Nobody to fight in an empty gym, so it is taken at once.
    if (!holder) return void settle(true)
    startBattle(player, {
      type: BATTLE,
      team: gymTeamOf(player),
      foes: teamFrom({ index: 1, info: holder.team, formInfo: [] }),
      ended({ won }, result) {
        settle(won)
        result()
      },
    })
  },
}
