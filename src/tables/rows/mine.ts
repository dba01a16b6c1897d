import type { Cell, TextColumn } from '../columns'

/** The mines; `cjid` is the scene. */
export interface MineRow extends TextColumn<'name'> {
  id: number
  cjid: number
  /** The role's least level. */
  level: number
  /** The tab of the list, which is also the trainer's least degree. */
  needworld: number
  mineral: { id: number; pos: Cell }[]
}
