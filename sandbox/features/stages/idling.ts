import type { Privilege } from '../../../src/tables/rows/vip'
import { HOUR, MINUTE, now } from '../../clock'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { amountsOf, DIAMONDS, rewards } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import { charge, reward } from '../item/goods'
import { changeRole, roleOf } from '../role/role'
import { hasBuff, LUCKY } from './buffs'
import { stagesOf } from './stages'

const FULL_AFTER = 4 * HOUR
/** A quick battle brings so many idle minutes. */
const QUICK_MINUTES = 120
const GEAR_CHANCE = { usual: 0.5, lucky: 0.8 }
const QUICK_PRICES = [0, 20, 40, 80]
/** The two things that are stored piece by piece. */
const STORED = [
  { item: 6022, every: 20 * MINUTE, most: 'saveitem' },
  { item: 6051, every: 30 * MINUTE, most: 'savespell' },
] as const

export const tables: Tables = {
  configvalue: {
    10311: { content: `${FULL_AFTER}` },
    10199: { content: `${QUICK_MINUTES}` },
    10200: { content: QUICK_PRICES.join('|') },
  },
}

const idleSeconds = (player: Player) => Math.min(FULL_AFTER, now() - (roleOf(player).hangrwd[0] ?? now()))
const limit = (player: Player, column: Privilege) => all.vip[roleOf(player).vip]?.[column] ?? 0

const storedBy = (player: Player) =>
  STORED.map(({ every, most }) => Math.min(limit(player, most), Math.floor(idleSeconds(player) / every)))

const gathered = (player: Player, minutes: number) =>
  amountsOf(all.mainpass[Math.max(1, stagesOf(player))]!.hangreward, minutes).map(
    ({ id, count }): [number, number] => [id, count],
  )

function setIdle(player: Player, value: number[]) {
  roleOf(player).hangrwd = value
  player.send('Role.MsgRoleListAttrUpdate', { data: [{ name: 'hangrwd', value }] })
}

/** The stores fill as time goes by. */
export function settled(player: Player) {
  const [start = now(), ...told] = roleOf(player).hangrwd
  const stored = storedBy(player)
  if (roleOf(player).roleId && stored.join() !== told.join()) setIdle(player, [start, ...stored])
}

/** Now and then a piece of gear that the trainer can wear. */
function foundGear(player: Player): [number, number][] {
  const fitting = Object.entries(all.equipment).filter(([, { lv = 0 }]) => lv <= roleOf(player).lv)
  const chance = GEAR_CHANCE[hasBuff(player, LUCKY) ? 'lucky' : 'usual']
  return fitting.length > 0 && dice.chance(chance) ? [[Number(dice.pick(fitting)[0]), 1]] : []
}

export const messages: Handlers = {
  'MainPass.MsgHangRewardReq'(player) {
    const minutes = Math.floor(idleSeconds(player) / MINUTE)
    if (minutes < 1) return player.refuse()
    const stored = storedBy(player).map((count, i): [number, number] => [STORED[i]!.item, count])
    reward(player, rewards(...gathered(player, minutes), ...stored.filter(([, count]) => count > 0)))
    setIdle(player, [now(), 0, 0])
  },

  'MainPass.MsgFastbattleReq'(player) {
    const { fastbattle } = roleOf(player)
    if (fastbattle >= limit(player, 'fightimes')) return player.refuse()
    if (!charge(player, rewards([DIAMONDS, QUICK_PRICES[fastbattle] ?? QUICK_PRICES.at(-1)!]))) return
    changeRole(player, { fastbattle: fastbattle + 1 })
    reward(player, rewards(...gathered(player, QUICK_MINUTES), ...foundGear(player)))
  },
}

export function midnight(player: Player) {
  if (roleOf(player).fastbattle) changeRole(player, { fastbattle: 0 })
}

export function veteran(player: Player) {
  roleOf(player).hangrwd = [now() - HOUR, 0, 0]
}
