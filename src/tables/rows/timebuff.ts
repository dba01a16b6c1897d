import type { TextColumn } from '../columns'

export interface TimeBuffRow extends TextColumn<'name'> {
  icon: string
}
