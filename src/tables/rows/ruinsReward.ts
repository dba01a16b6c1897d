import type { RewardList } from '../columns'

/** A tier of a game in the ruins; the tiers of a game rise with their ids. */
export interface RuinsRewardRow {
  /** 1 desert, 2 pagoda. */
  type: number
  /** The second is the most seconds or steps that earn it. */
  time: [from: number, to: number]
  reward: RewardList
}
