import type { RewardList } from '../columns'

/** What a placing in the league earns. */
export interface LeaguePrizeRow {
  /** 1 preliminaries, 2 finals. */
  type: number
  /** The division, from 1. */
  trainer: number
  /** 1 champion, 2 runner-up, 3 top four …; 0 for taking part. */
  rank: number
  reward: RewardList
  /** Of a guess while the finals stand at that level. */
  guesscost?: RewardList
  guessreward?: RewardList
}
