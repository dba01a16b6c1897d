import type { TextColumn } from '../columns'

/** An island that is explored for the pets' mood. */
export interface VarrowenIslandRow extends TextColumn<'name'> {
  id: number
  /** Its picture. */
  island: string
  /** The level of the breeding room that it needs. */
  rearing: number
  /** Mood for a run or a sweep. */
  consume?: number
  itemshow?: number[]
  passReward: number
  /** Rows of `varrowenmap` in the order of play; their ids rise. */
  mapID: number[]
}
