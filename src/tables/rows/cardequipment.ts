import type { Bonus, RewardEntry } from '../columns'

export interface CreatureGearRow {
  grade?: number
  quality: number
  /** That a creature needs to wear it. */
  level?: number
  /** The base lines, by star from 0. */
  attr?: Bonus[][]
  /** Of a step towards the next star, by star. */
  cost?: RewardEntry[][]
  /** The most extra lines that it holds; without any it can't be fused. */
  attrmax?: number
  /** The extra lines of a new piece. */
  otherattrnum?: number
}
