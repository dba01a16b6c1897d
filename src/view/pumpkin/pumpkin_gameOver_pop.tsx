import { first } from './editions'
import { GameOverPop, gameOverLayout } from './pumpkin_pops'

export const layout = gameOverLayout

/** The end of a level in the first edition. */
export class pumpkin_gameOver_pop extends GameOverPop {
  protected readonly edition = first
  protected override readonly answer = 'MsgNextLevelRsp'

  protected override answered(): void {
    super.answered()
    first.askInfo()
  }
}
