import type { RewardList } from '../columns'

/** A secret land. */
export interface SecretLandRow {
  /** Exploration points to enter. */
  challenge: number
  /** In stars. */
  difficulty: number
  /** The base rate, in hundredths of a percent. */
  weight: number
  /** One of these species is its boss. */
  bosscard: readonly number[]
  /** With 1 the list doesn't name the boss in the goal. */
  condition?: number
  otherReward?: RewardList
  /** Items that can be found there. */
  show?: readonly number[]
}
