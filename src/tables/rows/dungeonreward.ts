import type { RewardList } from '../columns'

/** What the places of the underground city's ranking earn, from the first on. */
export interface SeasonRewardRow {
  /** The season. */
  quarter: number
  reward: RewardList
  /** 2: the row is for a share of the ranking, which `ranking` gives in ten-thousandths of a percent. */
  rewardtype: number
  ranking: number
}
