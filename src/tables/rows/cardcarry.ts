import type { Bonus } from '../columns'

export interface CarriedItemRow {
  attribute?: Bonus[]
}
