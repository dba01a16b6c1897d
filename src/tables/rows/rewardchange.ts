import type { RewardList } from '../columns'

/** The price that stands in for one missing unit of a material. */
export interface RewardChangeRow {
  reward: RewardList
}
