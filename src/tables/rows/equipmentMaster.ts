import type { Bonus } from '../columns'

export interface EquipmentMasterRow {
  attribute?: Bonus[]
}
