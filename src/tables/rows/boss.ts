import type { Cell } from '../columns'

/** Those who wait for all trainers together; 1 stands in the city, 2 in a guild's camp. */
export interface BossRow {
  cardid: number | number[]
  point: Cell
  /** Moles to drive off for each of its creatures. */
  condition?: number[]
  /** The first is a row of `reward`. */
  luckyreward?: number[]
}
