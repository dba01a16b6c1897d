import { BALL_CELL, BallCell } from '../../common/ball_cell'

export const layout = BALL_CELL

/** A kind of ball to throw at a beast. */
export class beastIsland_catch_item_unit extends BallCell {}
