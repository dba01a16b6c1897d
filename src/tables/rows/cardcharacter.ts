import type { TextColumn } from '../columns'

/** Traits, each strength a row. */
export interface TraitRow extends TextColumn<'name' | 'des' | 'describe'> {
  icon: string
}
