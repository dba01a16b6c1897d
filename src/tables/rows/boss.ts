import type { Cell } from '../columns'

/** Those who wait for all trainers together; 1 stands in the city, 2 in a guild's camp. */
export interface BossRow {
  cardid: number | number[]
  point: Cell
  /** Its hours, a row of `limitedtimeactive`. */
  activeid?: number
  /** The ranking of each of its creatures. */
  ranktype?: number[]
  /** Moles to drive off for each of its creatures. */
  condition?: number[]
  /** Rows of `reward`, by its creatures. */
  luckyreward?: number[]
}
