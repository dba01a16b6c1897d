import type { Cell } from '../columns'

/** Plots of the secret land, by its scene. */
export interface SecretPlotRow {
  /** The upper left cell of each. */
  point: readonly Cell[]
  /** The picture of a covered one. */
  massif?: string
}
