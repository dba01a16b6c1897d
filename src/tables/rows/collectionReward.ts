import type { RewardList } from '../columns'

/** The gift for following the game. */
export interface FollowGiftRow {
  reward: RewardList
}
