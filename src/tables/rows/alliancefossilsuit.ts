import type { Bonus } from '../columns'

export interface FossilSetRow {
  type: number
  lv: number
  suit?: number[]
  attr?: Bonus[]
  /** A row with either of these is a milestone; `txt` is the id of its line. */
  extraattr?: Bonus[]
  bufftype?: Bonus[]
  txt?: number
}
