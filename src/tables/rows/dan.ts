export interface ArenaRankRow {
  /** The same in all languages. */
  name: string
  star: number
  starpoint: number
}
