import type { TextColumn } from '../columns'

export interface PetHaloRow extends TextColumn<'name' | 'word'> {
  level?: number
  icon?: number | string
}
