import type { Bonus, TextColumn } from '../columns'

/** A tier of mastery, by the level that every slot must have. */
export interface EquipmentMasterRow extends TextColumn<'title' | 'describe'> {
  attribute?: Bonus[]
}
