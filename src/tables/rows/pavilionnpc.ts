import type { TextColumn } from '../columns'

export interface GymTrainerRow extends TextColumn<'name'> {
  image: number
  power: number
}
