import type { Bonus, TextColumn } from '../columns'

export interface FormationLevelRow extends TextColumn<'name'> {
  type: number
  lv: number
  exp?: number
  attribute?: Bonus[][]
  icon: string
}
