import type { Cell, TextColumn } from '../columns'

/** The mines; `cjid` is the scene. */
export interface MineRow extends TextColumn<'name'> {
  id: number
  cjid: number
  mineral: { id: number; pos: Cell }[]
}
