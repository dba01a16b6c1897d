import type { RewardList } from '../columns'

/** The arena's weekly boxes, along their bar. */
export interface WeeklyBoxRow {
  id: number
  /** The challenges that it takes. */
  count: number
  reward: RewardList
}
