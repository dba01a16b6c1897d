/** A tier of the card table. */
export interface CasinoRow {
  /** The least home coins with which a game may start. */
  condition: number
  /** The stake. */
  base: number
}
