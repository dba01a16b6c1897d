import type { Bonus } from '../columns'

export interface BurrstoneRow {
  itemid: number
  /** 1 gives an attribute, 2 is special. */
  type: number
  attribute?: Bonus
  /** The picture on which its badges lie. */
  map?: string
}
