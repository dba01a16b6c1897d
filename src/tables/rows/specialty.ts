import type { TextColumn } from '../columns'

export interface SpecialtyRow extends TextColumn<'describe'> {
  quality?: number
}
