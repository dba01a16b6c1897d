import type { RewardList } from '../columns'

export interface DrawRow {
  consume: RewardList
  /** The draws within which a rare prize is sure. */
  limitid?: number
}
