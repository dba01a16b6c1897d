import type { Bonus, RewardList } from '../columns'

/** A level of strengthening, and what the next one costs. */
export interface StrengthRow {
  attr?: Bonus[]
  cost?: RewardList
  costid?: number
  costcount?: number
}
