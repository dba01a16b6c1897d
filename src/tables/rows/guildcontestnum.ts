import type { RewardList } from '../columns'

/** Boxes for challenges made in the guild war. */
export interface WarBoxRow {
  id: number
  challenge: number
  reward: RewardList
}
