import { second } from './editions'
import { GameOverPop, gameOverLayout } from './pumpkin_pops'

export const layout = gameOverLayout

/** The end of a level in the second edition. */
export class pumpkin_2_gameOver_pop extends GameOverPop {
  protected readonly edition = second
}
