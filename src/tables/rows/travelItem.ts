import type { TextColumn } from '../columns'

/** The packed lunch of a trip. */
export interface BentoRow extends TextColumn<'name' | 'describe'> {
  quality: number
  icon: string
}
