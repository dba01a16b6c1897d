import type { RewardList } from '../columns'

export interface PassRewardRow {
  price: RewardList
}
