import type { RewardList } from '../columns'

/** A star, and what it takes to get it. */
export interface StarRow {
  /** The creature's least level. */
  lv?: number
  consume?: RewardList
  /** By how much the star raises the cap of effort values. */
  effort: number
}
