import type { Bonus, RewardList } from '../columns'

/** A level of a guild fossil, and what it costs. */
export interface FossilRow {
  itemid: number
  lv: number
  position?: number[]
  attr?: Bonus[]
  consume?: RewardList
}
