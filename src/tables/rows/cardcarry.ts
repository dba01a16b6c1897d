import type { Bonus, RewardList, TextColumn } from '../columns'

/** An item that a creature can carry. The lists go by its stars, from 0. */
export interface CarriedItemRow extends TextColumn<'des'> {
  quality: number
  attribute?: Bonus[]
  /** Its effect, a row of `cardcharacter`. */
  character?: number[]
  /** What the next star takes: a price, items of the same kind, and any items of some qualities. */
  starcost?: RewardList[]
  samename?: number[]
  othercost?: [quality: number, count: number][][]
}
