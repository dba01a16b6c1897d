import type { Bonus } from '../columns'

/** A kind of trainer equipment. */
export interface EquipmentRow {
  type: number
  lv: number
  quality: number
  /** Its price in a shop whose row has none: in diamonds, or in another currency. */
  shopdoller?: number
  shopmoney?: number
  initial?: Bonus[]
}
