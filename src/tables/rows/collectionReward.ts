import type { RewardList } from '../columns'

/** A gift that comes once: 1 for following the game, 2 for binding the account. */
export interface FollowGiftRow {
  reward: RewardList
}
