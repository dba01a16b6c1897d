import type { Bonus, RewardList } from '../columns'

export interface GiantLevelRow {
  type: number
  lv: number
  attribute?: Bonus[]
  cost: RewardList
  /** At level 10: the form's trait, a row of `cardcharacter`, and its picture. */
  character?: number[]
  charactericon?: string
}
