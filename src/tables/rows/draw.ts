import type { RewardList } from '../columns'

export interface DrawRow {
  consume: RewardList
}
