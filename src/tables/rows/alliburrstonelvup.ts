import type { Bonus, RewardList, TextColumn } from '../columns'

export interface BurrstoneLevelRow extends Partial<TextColumn<'txt'>> {
  id: number
  /** What the next level costs; the first level costs the same as the second. */
  research?: RewardList
  attr?: Bonus[]
}
