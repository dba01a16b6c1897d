import type { Cell } from '../columns'

export interface VarrowenMapRow {
  mapID: number
  delivery: { pos: Cell }[]
}
