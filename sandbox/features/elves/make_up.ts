import { COINS, DIAMONDS, rewards } from '../../rewards'
import type { Tables } from '../../tables'

/** What diamonds can make up for: by item, so many of it for so many diamonds. */
const PACKS: Record<number, [count: number, diamonds: number]> = {
  [COINS]: [1000, 2],
}

/** What it costs in diamonds to make up for so many of an item. */
export function diamondsFor(id: number, missing: number): number {
  const [count, diamonds] = PACKS[id]!
  return Math.ceil(missing / count) * diamonds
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
