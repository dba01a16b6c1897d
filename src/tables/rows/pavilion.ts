import type { Cell, TextColumn } from '../columns'

/** `city` is the name of its area; `team` and `hard` tell what waits inside. */
export interface GymRow
  extends TextColumn<'name'>,
    TextColumn<'city'>,
    TextColumn<'team'>,
    TextColumn<'hard'> {
  id: number
  /** Its place in the order of the gyms. */
  num: number
  /** Its area, 1 or 2. */
  type: number
  /** The street where it stands, and the hall inside. */
  sceneid: number
  litsceneid: number
  pos: Cell
  /** A door to the next street. */
  nextdoor?: Cell
  /** The trainers inside, in the order of their fights, and the row of `reward` for each. */
  npcid: number[]
  npcpos: Cell[]
  reward: number[]
  icon: string
  /** What its holder gets: rows of `timebuff`, and points. */
  attribute?: number[]
  integral: number
}
