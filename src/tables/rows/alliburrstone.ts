import type { Bonus } from '../columns'

export interface BurrstoneRow {
  itemid: number
  type: number
  attribute?: Bonus
}
