import { Celebration, List, Moment, NAMED_CELL } from '../../../core/kit'
import type { BaseType } from '../../../protocol'
import { common_itemicon_name_unit } from '../../item/common_itemicon_name_unit'
import { view_base } from '../../view_base'

const COLUMNS = 5

export const layout = (
  <Celebration title={['挖到宝藏', 'Treasure!', '보물 발견']}>
    <List
      name="finds"
      cell="common_itemicon_name_unit"
      columns={COLUMNS}
      gap={8}
      width={COLUMNS * (NAMED_CELL + 8)}
      height={160}
      maxLength={500}
    />
  </Celebration>
)

/** What a dig has brought to light. */
export class guild_archaeological_reward_pop extends view_base {
  private finds: readonly BaseType.RewardData[] = []

  override initData(finds: readonly BaseType.RewardData[] = []): void {
    this.finds = finds
  }

  override initWidget(): void {
    this.part('moment', Moment).showBest(this.finds)
    const cells = this.list('finds', common_itemicon_name_unit)
    cells.columns = Math.min(COLUMNS, this.finds.length || 1)
    cells.showItem(this.finds.map(({ id, count }) => ({ id, count })))
  }
}
