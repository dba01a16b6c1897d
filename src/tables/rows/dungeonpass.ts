import type { Cell, RewardList } from '../columns'

/** The floors of the underground city. */
export interface DungeonFloorRow {
  map: number
  /** Where the monster stands. */
  born: Cell
  door: Cell
  /** What the floor yields for the treasure hunt, and the most that one can hold there. */
  treasure: number
  maxtre: number
  reward: RewardList
  /** Of the monster, in percent. */
  scale?: number
}
