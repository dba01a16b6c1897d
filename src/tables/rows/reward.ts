import type { RewardList } from '../columns'

export interface RewardRow {
  rewardDefs: RewardList
}
