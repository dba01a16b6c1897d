/** A playing card. */
export interface PokerRow {
  /** Its points. */
  num: number
}
