import type { TextColumn } from '../columns'

/** Traits, each strength a row. */
export interface TraitRow extends TextColumn<'name' | 'des' | 'describe'>, Partial<TextColumn<'des2'>> {
  icon: string
  /** It is listed without a lock or a tick. */
  nosp?: number
  /** What it does to attributes gets no label in a battle. */
  hide?: number
}
