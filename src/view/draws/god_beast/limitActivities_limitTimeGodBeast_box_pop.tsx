import { type Goods, Pop, Rewards } from '../../../core/kit'
import { view_base } from '../../view_base'

export const layout = (
  <Pop gap={32} title={['宝箱奖励', 'Inside this chest', '상자 보상']}>
    <Rewards name="rewards" columns={4} named />
  </Pop>
)

/** What a box of the beast draw holds. */
export class limitActivities_limitTimeGodBeast_box_pop extends view_base {
  private rewards: Goods

  override initData(rewards: Goods): void {
    this.rewards = rewards
  }

  override initWidget(): void {
    this.part('rewards', Rewards).show(this.rewards)
  }
}
