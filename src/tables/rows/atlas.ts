import type { Bonus, TextColumn } from '../columns'

export interface AtlasRow extends TextColumn<'name'> {
  combination?: number[]
  property?: Bonus[]
}
