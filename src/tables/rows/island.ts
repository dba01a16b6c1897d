import type { TextColumn } from '../columns'

export interface IslandRow extends TextColumn<'name'> {
  sceneid: number
}
