import type { RewardList } from '../columns'

/** The stages of the journey. */
export interface StageRow {
  /** Seconds until the next fight. */
  maxenergy: number
  /** 1 for an ordinary stage, 2 for one with a boss. */
  type: number
  bossid: number
  /** The folder of its landscape on the older scene screen. */
  map?: string
  /** The trainer's rank that it asks for. */
  unlock: number
  rewardshow: RewardList
  hangreward: RewardList
}
