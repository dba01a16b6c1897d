import type { TextColumn } from '../columns'

export interface ArenaRankRow extends TextColumn<'name'> {
  star: number
  starpoint: number
}
