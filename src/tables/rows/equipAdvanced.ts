import type { RewardList } from '../columns'

/** What advancing a piece of trainer equipment takes: first the material, then the coins. */
export interface EquipAdvancedRow {
  cost: RewardList
}
