import type { RewardList, TextColumn } from '../columns'

/** The riders of the bicycle race, by lane. The optional columns are the race's settings, in row 1. */
export interface RiderRow extends TextColumn<'npcname'> {
  id: number
  /** A row of `image`. */
  wardrobeID: number
  /** The prizes for backing the winner; the server says which. */
  reward: RewardList[]
  /** The prize otherwise. */
  basics: RewardList
  rewardShow?: RewardList[]
  /** The speed tiers in metres a second, the top one last. */
  inception?: number[]
  /** Seconds between two draws of a speed. */
  time?: number
  /** A boost's seconds, speed and price. */
  continue?: number
  speed?: number
  consume?: RewardList
}
