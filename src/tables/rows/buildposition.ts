import type { Cell } from '../columns'

/** The plots, and the level of the breeding house that each asks for. */
export interface PlotRow {
  id: number
  position: Cell
  limit: number
  type: number
}
