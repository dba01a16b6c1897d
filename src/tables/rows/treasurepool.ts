import type { RewardList } from '../columns'

/** What the pools of the draws hold. */
export interface TreasurePoolRow {
  /** The pool. */
  type: number
  /** 1 an item, 2 a creature. */
  rewardtype: number
  order: number
  reward: RewardList
}
