import type { Bonus } from '../columns'

export interface BurrstoneLevelRow {
  id: number
  attr?: Bonus[]
}
