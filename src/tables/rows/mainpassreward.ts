import type { RewardList } from '../columns'

/** What places in the ranking of the stages earn. */
export interface StageRankRow {
  rank: [first: number, last: number]
  reward: RewardList
}
