/** What a band of places in the arena earns. */
export interface ArenaBandRow {
  /** 1 ladder, 2 single duel. */
  type: number
  rank: [from: number, to: number]
  /** A row of `reward`. */
  reward: number
}
