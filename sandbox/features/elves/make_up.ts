import type { Player } from '../../player'
import { amountsOf, COINS, DIAMONDS, type RewardList, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { charge, held } from '../item/goods'
import { BISCUIT } from './species'
import { COMET_ORE, DAWN_DEW, EVOLUTION_LAMP, MINT, PRISM, STARDUST } from './step_goods'

/** What diamonds can make up for: by item, so many of it for so many diamonds. The store asks the same. */
const PACKS: Record<number, [count: number, diamonds: number]> = {
  [COINS]: [1000, 1],
  [STARDUST]: [1, 2],
  [DAWN_DEW]: [1, 4],
  [COMET_ORE]: [1, 30],
  [EVOLUTION_LAMP]: [1, 25],
  [BISCUIT]: [1, 4],
  [PRISM]: [1, 10],
  [MINT]: [1, 40],
}

/** What so many of an item cost in diamonds. */
export function diamondsFor(id: number, wanted: number): number {
  const [count, diamonds] = PACKS[id]!
  return Math.ceil(wanted / count) * diamonds
}

/** Like `charge`, but what is missing is taken in diamonds, as far as they can make up for it. */
export function chargeOrMakeUp(player: Player, price: RewardList): boolean {
  const parts = amountsOf(price).flatMap(({ id, count }) => {
    const missing = id in PACKS ? Math.max(0, count - held(player, id)) : 0
    return rewards([id, count - missing], [DIAMONDS, missing && diamondsFor(id, missing)])
  })
  return charge(player, parts)
}

const FIRST_ROW = 810801
const MAKE_UP = 99
const packs = Object.entries(PACKS).map(([id, [count, cost]], at) => ({
  row: FIRST_ROW + at,
  id,
  count,
  cost,
}))

export const tables: Tables = {
  reward: Object.fromEntries(
    packs.map(({ row, id, count }) => [row, { rewardDefs: rewards([Number(id), count]) }]),
  ),
  mall: Object.fromEntries(
    packs.map(({ row, cost }) => [row, { type: MAKE_UP, itemModelId: row, cost, costtype: DIAMONDS }]),
  ),
}
