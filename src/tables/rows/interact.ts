import type { RewardList, TextColumn } from '../columns'

/** What can be done for a pet or an egg. */
export interface CareRow extends TextColumn<'name'> {
  id: number
  /** First 1 for pets, 2 for eggs. */
  use: number[]
  cost: RewardList
}
