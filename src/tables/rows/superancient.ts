import type { Bonus, RewardList } from '../columns'

export interface SuperAncientRow {
  attr?: Bonus[]
  /** How much fodder leads to the next level. */
  cardnum?: number
  /** Its first entry is the price in coins. */
  consume?: RewardList
}
