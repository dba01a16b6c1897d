import type { RewardList } from '../columns'

/** The pet house by its level. */
export interface PetHouseRow {
  id: number
  /** The workshops, statues and islands that it allows. */
  mineNum?: number
  statueNum?: number
  islandNum?: number
  moodNum?: number
  /** The price of the next level; empty at the last. */
  cost?: RewardList
}
