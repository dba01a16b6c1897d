import type { TextColumn } from '../columns'

/** How a type of formation fares against the others. */
export interface FormationMatchupRow extends TextColumn<'name'> {
  icon: string
  /** The types that it beats, if any. */
  counter?: number[]
  /** What it gains against those and loses against the rest, in parts of ten thousand. */
  counteradd?: number
  counterred?: number
}
