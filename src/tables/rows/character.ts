import type { Bonus, TextColumn } from '../columns'

/** A nature raises one attribute and lowers another. */
export interface NatureRow extends TextColumn<'name' | 'des1' | 'des2'> {
  attr?: Bonus[]
}
