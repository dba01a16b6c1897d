/** A lesson: what starts it, its steps, and when it counts as finished. */
export interface GuideRow {
  id: number
  /** Kinds of trigger, and a parameter for each. */
  type: number[]
  key?: (number | string)[]
  /** Every trigger must hold; else any one. */
  typecheck?: number
  /** Rows of `guidestep`. */
  step: number[]
  /** Higher goes first; without one it is 999. */
  index?: number
  /** The step, from 1, after which it counts as finished; −1 for never. Without one, the end. */
  save?: number
  /** From this level on it counts as finished. */
  finishlv?: number
  /** Up to this step, from 1, it ends early when its task has moved on. */
  task?: number
  /** When it is interrupted it begins again, in place of ending. */
  reset?: number
  /** Once begun, it is dropped while another guide's step is on screen. */
  forceReset?: number
  /** While it is in progress, guides of lower priority wait. */
  forceNext?: number
}
