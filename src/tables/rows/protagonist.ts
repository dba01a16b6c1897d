import type { Bonus } from '../columns'

/** The trainer's levels: the attributes that they give, and the experience that leads to the next. */
export interface TrainerLevelRow {
  property?: Bonus[]
  exp?: number
}
