import type { Bonus } from '../columns'

export interface SuperAncientRow {
  attr?: Bonus[]
}
