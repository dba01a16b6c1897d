import type { TextColumn } from '../columns'

/** A kind of cell on the training boards. */
export interface TrainingRow extends TextColumn<'name'> {
  /** The board: 1 normal, 2 advanced. */
  type: number
  quality?: number
  pic: string
  /** Plays at a landing. */
  anim?: number
  /** 2 is a mishap. */
  attribuType: number
  /** The effort type comes first. */
  attribu: number[]
}
