import type { Bonus, RewardList } from '../columns'

/** A kind of trainer equipment. */
export interface EquipmentRow {
  type: number
  lv: number
  quality: number
  /** Its price in a shop whose row has none: in diamonds, or in another currency. */
  shopdoller?: number
  shopmoney?: number
  initial?: Bonus[]
  /** Smelting points; building it takes a quarter of them for each level. */
  smeltfales?: number
  /** What a wash costs by the number of locked lines: in items, or in coins. */
  itemcost?: RewardList[]
  cost?: RewardList[]
}
