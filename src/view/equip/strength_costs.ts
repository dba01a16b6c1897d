import { type Amount, amountsOf, lacking } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { Config } from '../../tables'

export const COINS = 2
const COIN_PACK = 99023

export const AS_FAR_AS_YOU = 1001999
export const AT_THE_TOP = 1002120

/** What the step from a level takes. */
export function stepFrom(level: number): { coins: Amount; material: Amount } {
  const { cost, costid = 0, costcount = 0 } = Config('equipmentlv')?.[level] ?? {}
  return { coins: amountsOf(cost)[0] ?? { id: COINS, count: 0 }, material: { id: costid, count: costcount } }
}

/** The price of one missing unit of the material. */
export const unitPrice = (): Amount =>
  amountsOf(Config('rewardchange')?.[1]?.reward)[0] ?? { id: DIAMONDS, count: 0 }

/** The price of what the player lacks for a step. Coins that fall short are bought whole, by the pack. */
export function shortfallFrom(level: number): Amount {
  const { coins, material } = stepFrom(level)
  const { id, count: each } = unitPrice()
  const pack = lacking(coins) && amountsOf(COIN_PACK)[0]?.count
  const forCoins = pack ? Math.ceil(coins.count / pack) * (Config('mall')?.[COIN_PACK]?.cost ?? 0) : 0
  return { id, count: lacking(material) * each + forCoins }
}

/** What steps from all these levels take together, by item. */
export function stepsFrom(levels: readonly number[]): Amount[] {
  const sums = new Map<number, number>()
  for (const { id, count } of levels.flatMap((level) => Object.values(stepFrom(level))))
    if (id) sums.set(id, count + (sums.get(id) ?? 0))
  return [...sums].map(([id, count]) => ({ id, count }))
}
