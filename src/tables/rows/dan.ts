export interface ArenaRankRow {
  name: string
  star: number
  starpoint: number
}
