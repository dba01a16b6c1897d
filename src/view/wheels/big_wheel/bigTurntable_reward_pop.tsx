import { type Amount, Celebration, Moment } from '../../../core/kit'
import { Winnings } from '../../item/winnings'
import { view_base } from '../../view_base'

export const layout = (
  <Celebration title={['恭喜中奖', 'You’ve won!', '당첨!']}>
    <Winnings name="prizes" />
  </Celebration>
)

/** What a draw on the big wheel has won. */
export class bigTurntable_reward_pop extends view_base {
  private prizes: readonly Amount[] = []

  override initData(prizes: readonly Amount[] = []): void {
    this.prizes = prizes
  }

  override initWidget(): void {
    const prizes = this.prizes.map((prize) => ({ ...prize, isLookDes: true }))
    this.part('moment', Moment).present(prizes)
    this.part('prizes', Winnings).show(prizes)
  }
}
