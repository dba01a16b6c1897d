import type { Cell } from '../columns'

/** One map of an island that is explored. */
export interface VarrowenMapRow {
  /** Its scene. */
  mapID: number
  delivery?: IslandDoor[]
}

export interface IslandDoor {
  pos: Cell
  /** The row of this table that lies behind it. */
  id: number
}
