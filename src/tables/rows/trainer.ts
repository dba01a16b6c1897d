import type { RewardList } from '../columns'

/** A degree of the trainer, and the battle team of that number. */
export interface TrainerRow {
  /** Each a `Demand` with its numbers. */
  condition?: number[][]
  cost?: RewardList
  /** The degree that opens the team, and the text that says so. */
  team?: number
  teamerr?: number
}
