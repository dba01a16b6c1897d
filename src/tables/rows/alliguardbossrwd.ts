import type { RewardList } from '../columns'

/** What places in the fight against a guild's guardian earn. */
export interface GuardianRewardRow {
  /** As the boss's record names it. */
  type: number
  /** Without one the row is for all who took part. */
  rank?: [from: number, to: number]
  reward: RewardList
}
