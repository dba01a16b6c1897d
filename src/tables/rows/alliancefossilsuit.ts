import type { Bonus } from '../columns'

export interface FossilSetRow {
  type: number
  lv: number
  suit?: number[]
  attr?: Bonus[]
  extraattr?: Bonus[]
}
