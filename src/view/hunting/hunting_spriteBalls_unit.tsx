import { BALL_CELL, BALL_WARES, BallCell } from '../common/ball_cell'

export const layout = BALL_CELL

/** A ball of the catch screen. */
export class hunting_spriteBalls_unit extends BallCell {
  protected override get hasPlus(): boolean {
    return this.index < BALL_WARES.length
  }
}
