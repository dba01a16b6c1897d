import type { TextColumn } from '../columns'

export interface AttributeRow extends TextColumn<'value' | 'value1' | 'word'> {
  icon?: string
  /** Battle buffs that carry the word. */
  serial?: number[]
}
