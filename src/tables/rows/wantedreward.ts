import type { RewardList } from '../columns'

/** What so many fights against bounty bosses earn. */
export interface WantedRewardRow {
  count: number
  reward: RewardList
}
