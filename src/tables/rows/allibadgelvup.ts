import type { Bonus, RewardList } from '../columns'

/** A level of a badge on the stone plate. */
export interface BadgeLevelRow {
  itemid: number
  level: number
  /** What the next level costs. */
  material?: RewardList
  /** Places in the formation that it strengthens. */
  located?: number[]
  attr?: Bonus[]
}
