import type { Cell, TextColumn } from '../columns'

export interface GymRow extends TextColumn<'name'> {
  /** Its place in the order of the gyms. */
  num: number
  /** The street where it stands, and the hall inside. */
  sceneid: number
  litsceneid: number
  pos: Cell
  /** A door to the next street. */
  nextdoor?: Cell
  /** The trainers inside, in the order of their fights. */
  npcid: number[]
  npcpos: Cell[]
}
