/** What a skill of one element does to a creature of another. */
export interface MatchupRow {
  attacktype: number
  defencetype: number
  /** In percent: 100 is even. */
  damageadd: number
}
