/** What the places of a ranking earn. */
export interface RankingAwardRow {
  /** The type of the ranking. */
  rankid: number
  /** The places as they are written: "1", "4-10". */
  rank: string | number
  /** A row of `reward`. */
  reward: number
}
