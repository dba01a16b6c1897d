/** What the first to clear a floor of the cave get. */
export interface CaveRankRow {
  /** Spans of places; one that ends below 0 has no end. */
  rank: [low: number, high: number][]
  /** For each span a row of `reward`, as the first of a list. */
  reward: number[][]
}
