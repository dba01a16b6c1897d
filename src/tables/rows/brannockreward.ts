/** What the places earn in a season of the brannock trial. */
export interface SeasonRewardRow {
  id: number
  /** "4-10" or "1"; "0" stands for those without a place. */
  rank: string
  /** A row of `reward`. */
  reward: number
}
