import type { Bonus, TextColumn } from '../columns'

/** Titles; `sourse` is the picture. */
export interface TitleRow extends TextColumn<'name' | 'word'> {
  id: number
  get_data: number
  sourse?: string
  attr?: Bonus[]
}
