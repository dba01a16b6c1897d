import type { TextColumn } from '../columns'

export interface PetTalentRow extends TextColumn<'name' | 'word'> {
  icon?: number | string
}
