import type { Cell, TextColumn } from '../columns'

/** Plots of the secret land. */
export interface SecretPlotRow extends TextColumn<'name'> {
  point: readonly Cell[]
}
