import { type Amount, Celebration, List, Moment, NAMED_CELL } from '../../../core/kit'
import { common_itemicon_name_unit } from '../../item/common_itemicon_name_unit'
import { view_base } from '../../view_base'

const COLUMNS = 5

export const layout = (
  <Celebration title={['恭喜中奖', 'You’ve won!', '당첨!']}>
    <prefab is="common_itemicon_name_unit" name="prize" hidden />
    <List
      name="prizes"
      cell="common_itemicon_name_unit"
      columns={COLUMNS}
      gap={8}
      width={COLUMNS * (NAMED_CELL + 8)}
      height={160}
      maxLength={500}
    />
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
    const single = prizes.length === 1
    this.part('moment', Moment).present(prizes)
    this.shown('prize', single)
    this.shown('prizes', !single)
    if (single) this.part('prize', common_itemicon_name_unit).setData(prizes[0]!)
    else {
      const cells = this.list('prizes', common_itemicon_name_unit)
      cells.columns = Math.min(COLUMNS, prizes.length)
      cells.showItem(prizes)
    }
  }
}
