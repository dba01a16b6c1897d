import type { RewardList } from '../columns'

/** Priced draws. */
export interface TreasureRow {
  activity: number
  consume: RewardList
}
