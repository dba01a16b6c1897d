import type { TextColumn } from '../columns'

/** A daily goal of the card table. */
export interface CasinoTaskRow extends TextColumn<'name'> {
  num: number
}
