import type { Cell } from '../columns'

/** The levels of the underground city. */
export interface DungeonFloorRow {
  map: number
  born: Cell
  door: Cell
}
