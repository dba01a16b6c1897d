import { Celebration, Moment } from '../../../core/kit'
import type { BaseType } from '../../../protocol'
import { Winnings } from '../../item/winnings'
import { view_base } from '../../view_base'

export const layout = (
  <Celebration title={['挖到宝藏', 'Treasure!', '보물 발견']}>
    <Winnings name="finds" />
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
    this.part('finds', Winnings).show(this.finds.map(({ id, count }) => ({ id, count })))
  }
}
