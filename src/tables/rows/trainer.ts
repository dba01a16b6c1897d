/** A degree of the trainer, and the battle team of that number. */
export interface TrainerRow {
  /** The degree that opens the team, and the text that says so. */
  team?: number
  teamerr?: number
}
