import type { RewardList } from '../columns'

/** Priced draws. */
export interface TreasureRow {
  id: number
  activity: number
  consume: RewardList
  /** How many prizes it draws. */
  times?: number
  /** The draws within which the grand prize is sure. */
  limitid?: number
  /** The `type` of its rows in `treasurepool`. */
  rewardshow?: number
  /** The creature that it features. */
  legendaryshow?: number
}
