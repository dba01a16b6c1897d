import type { Bonus } from '../columns'

/** Levels of a guild's buff in its war. */
export interface WarBuffRow {
  /** The experience at which the level begins. */
  exp: number
  buff: Bonus[]
}
