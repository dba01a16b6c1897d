import type { Cell } from '../columns'

/** Those who wait for all trainers together; 1 stands in the city. */
export interface BossRow {
  cardid: number | number[]
  point: Cell
}
