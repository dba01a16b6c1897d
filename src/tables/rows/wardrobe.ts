import type { Bonus, TextColumn } from '../columns'

/** Outfits; `sourse` is the row of `image`. */
export interface OutfitRow extends TextColumn<'name' | 'word'> {
  attr1?: Bonus[]
  sourse?: number
  sex?: number
}
