import type { RewardList } from '../columns'

/** What a guild's place in the war earns its members. */
export interface WarPrizeRow {
  ranking: [first: number, last: number]
  reward: RewardList
}
