import { BALL_CELL, BallCell } from '../common/ball_cell'

export const layout = BALL_CELL

/** The rows of `mall` that sell the first balls. */
export const BALL_WARES = [15001, 15002]

/** A ball of the catch screen. */
export class hunting_spriteBalls_unit extends BallCell {
  protected override get hasPlus(): boolean {
    return this.index < BALL_WARES.length
  }
}
