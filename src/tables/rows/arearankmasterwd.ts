import type { RewardList } from '../columns'

/** What a place in a master series earns. */
export interface MasterPrizeRow {
  /** The element of the series. */
  attribute: number
  rank: number
  reward: RewardList
}
