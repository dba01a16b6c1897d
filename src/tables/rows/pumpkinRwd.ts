import type { RewardList } from '../columns'

/** What a pumpkin of the second edition holds. */
export interface PumpkinRwdRow {
  reward: RewardList
}
