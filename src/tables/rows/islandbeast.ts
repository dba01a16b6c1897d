import type { TextColumn } from '../columns'

export interface IslandBeastRow extends TextColumn<'name'> {
  card: number
  level: number
  /** The animation at its feet. */
  halo?: number
}
