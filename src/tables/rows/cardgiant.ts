import type { Bonus, RewardList } from '../columns'

export interface GiantLevelRow {
  type: number
  lv: number
  attribute?: Bonus[]
  cost: RewardList
}
