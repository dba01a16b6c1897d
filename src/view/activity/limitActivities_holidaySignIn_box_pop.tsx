import { type Goods, Pop, Rewards } from '../../core/kit'
import { lookAtReward } from '../item/activity_item'
import { view_base } from '../view_base'

export const layout = (
  <Pop title={['假日宝箱', 'Holiday chest', '휴일 상자']} gap={32}>
    <Rewards name="rewards" columns={4} named />
  </Pop>
)

/** Shows what a box of the holiday holds. */
export class limitActivities_holidaySignIn_box_pop extends view_base {
  private rewards: Goods

  override initData(rewards?: Goods): void {
    this.rewards = rewards
  }

  override initWidget(): void {
    this.part('rewards', Rewards).show(this.rewards, lookAtReward)
  }
}
