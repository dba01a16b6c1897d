import { type Counted, Pop, Rewards } from '../../core/kit'
import { reward_preview_pop } from '../common/reward_preview_pop'

export const layout = (
  <Pop gap={32}>
    <Rewards name="rewards" columns={4} named exact />
  </Pop>
)

const TITLE = 1002624

interface Contents {
  reward?: readonly Counted[]
  /** Row of `reward`, for want of a list. */
  rewardId?: number | string | undefined
  /** A text id. */
  title?: number
}

/** Shows what a box holds, with every count in full. */
export class activeTask_box_sys extends reward_preview_pop {
  override initData({ reward, rewardId, title = TITLE }: Contents = {}): void {
    super.initData({ rewards: reward ?? rewardId, title })
  }
}
