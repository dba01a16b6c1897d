import type { RewardList } from '../columns'

/** A pet's level, from 1 without gaps. */
export interface PetLevelRow {
  hp: number
  /** The highest level that the stars of this row allow. */
  lvlimit: number
  /** Of the step from this level to the next. */
  cost: RewardList
  /** The stars and the level of intimacy that it takes to reach this level. */
  star: number
  intimacy: number
  /** The advance to the stars of this row takes so many pets of the same kind, and this cost. */
  costpet: number
  starcost: RewardList
  /** What a pet that has passed this level leaves when it is released. */
  free: RewardList
}
