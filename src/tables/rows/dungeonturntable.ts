import type { RewardList } from '../columns'

/** The slots of the fate wheel. */
export interface FateSlotRow {
  id: number
  /** The season. */
  quarter: number
  /** Only the first counts. */
  reward: RewardList
}
