import type { RewardList } from '../columns'

/** What the boss of all servers pays. */
export interface CrossBossRewardRow {
  /** 1 for places of the ranking, 2 for fights fought. */
  type: number
  /** The first and the last place, or the number of fights. */
  ranking: number[]
  reward: RewardList
}
