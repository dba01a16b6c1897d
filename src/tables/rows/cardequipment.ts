import type { Bonus } from '../columns'

export interface CreatureGearRow {
  grade?: number
  attr?: Bonus[][]
  quality: number
}
