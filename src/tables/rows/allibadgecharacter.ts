import type { Bonus, TextColumn } from '../columns'

/** What a stone gives when its lowest badge has that level; `name` is the stone's. */
export interface BadgeTraitRow extends Partial<TextColumn<'name'> & TextColumn<'txt'>> {
  itemid: number
  level: number
  special?: Bonus[]
}
