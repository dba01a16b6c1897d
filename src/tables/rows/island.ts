import type { TextColumn } from '../columns'

/** An island of the beasts. */
export interface IslandRow extends TextColumn<'name'> {
  id: number
  /** The trainer's level that it needs. */
  openlv: number
  sceneid: number
}
