import { List, NAMED_CELL, Pop } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { common_sumPreview_unit } from './common_sumPreview_unit'

const COLUMNS = 4

export const layout = (
  <Pop title={['内含物品', 'What’s inside', '구성품']}>
    <List
      name="vwItem"
      cell="common_sumPreview_unit"
      columns={COLUMNS}
      width={COLUMNS * (NAMED_CELL + 12)}
      height={160}
      maxLength={600}
    />
  </Pop>
)

/** Shows what a box holds. */
export class common_sumPreview_pop extends view_base {
  private itemId: number | undefined

  override initData({ item }: { item?: { id?: number } } = {}): void {
    this.itemId = item?.id
  }

  override initWidget(): void {
    const rewards = zqx.CodeBase.getRewardItemData(this.itemId, false)
    const cells = this.list('vwItem', common_sumPreview_unit)
    // A single short line stands in the middle.
    cells.columns = Math.min(COLUMNS, rewards.length || 1)
    cells.showItem(rewards.map((each) => ({ item: each, count: `X${each.count}` })))
  }
}
