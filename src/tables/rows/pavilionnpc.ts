import type { TextColumn } from '../columns'

export interface GymTrainerRow extends TextColumn<'name'>, TextColumn<'speak'>, TextColumn<'des'> {
  id: number
  /** The trainer's figure, a row of `animpath`. */
  acition: number
  /** The species of the trainer's creatures. */
  robot: number[]
}
