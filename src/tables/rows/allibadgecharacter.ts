import type { Bonus } from '../columns'

export interface BadgeTraitRow {
  itemid: number
  level: number
  special?: Bonus[]
}
