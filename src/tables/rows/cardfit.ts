import type { RewardList } from '../columns'

/** A creature that a fusion uses up, and how far it must have grown. */
export type FitNeed = [
  species: number,
  level: number,
  star: number,
  awakening: number,
  evolution: number,
  talent: number,
]

/** A recipe of creature fusion. */
export interface FitRow {
  id: number
  /** Its first entry is the new creature. */
  reward: RewardList
  cardcost: FitNeed[]
  cost?: RewardList
}
