import type { Bonus } from '../columns'

export interface SuperAncientRow {
  attr?: Bonus[]
  /** How much fodder leads to the next level. */
  cardnum?: number
}
