import type { TextColumn } from '../columns'

/** What can be built; kind 1 makes things. */
export interface BuildingRow extends TextColumn<'name' | 'describe' | 'builtdescribe'> {
  id: number
  icon: string
  animpathid: number
  buildtype: number
  nummax: number
}
