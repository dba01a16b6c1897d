import type { TextColumn } from '../columns'

/** The first creatures to choose from, 1 to 3. */
export interface StarterRow extends TextColumn<'describe'> {
  cardid: number
}
