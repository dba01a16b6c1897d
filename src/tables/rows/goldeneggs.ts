import type { RewardList } from '../columns'

/** The golden egg's prices, in row 1. */
export interface GoldenEggsRow {
  /** Of one hammer. */
  price: RewardList
  /** The hammers of one hit and of ten. */
  cost: number[]
}
