import type { Bonus } from '../columns'

/** A kind of trainer equipment. */
export interface EquipmentRow {
  type: number
  lv: number
  quality: number
  initial?: Bonus[]
}
