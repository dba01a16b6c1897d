/** How a kind of buff shows on a creature, in rows of `skillshow`. */
export interface BuffTypeRow {
  /** Loops while it lasts; the second in its place when the buff takes something away. */
  action?: number
  action1?: number
  /** Plays once. */
  action2?: number
}
