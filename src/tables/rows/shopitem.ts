import type { RewardList } from '../columns'

/** Paid refreshes of a shop, by its kind. */
export interface ShopRow {
  refreshcost: RewardList
}
