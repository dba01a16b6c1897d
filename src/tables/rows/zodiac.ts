import type { TextColumn } from '../columns'

/** The twelve floors of the zodiac trial. */
export interface FloorRow extends TextColumn<'name'> {
  id: number
  /** The first is the floor's row of `reward`. */
  reward: number[]
}
