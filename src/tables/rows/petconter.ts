/** What a pet of one type does to a pet of another. */
export interface PetMatchupRow {
  attacktype: number
  defencetype: number
  /** In parts of ten thousand: 10000 is even. */
  damageadd: number
}
