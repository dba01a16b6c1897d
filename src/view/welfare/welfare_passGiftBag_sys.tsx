import { ActivityPage } from '../../core/kit'
import { zqx } from '../../zqx'
import { ActivityView, rowsOf } from '../activity'
import { goalsOf } from './goals'
import { welfare_passGiftBag_unit } from './welfare_passGiftBag_unit'

export const layout = (
  <ActivityPage
    name="page"
    cell="welfare_passGiftBag_unit"
    wash="leaf"
    hero="rock"
    things={['flag-0', 'compass-5']}
    title={['关卡奖励', 'Stage Bonus', '진행 보상']}
    line={['走得越远，礼物越多。', 'The further you go, the more you get.', '멀리 갈수록 선물이 커져요.']}
  />
)

const STAGE_BONUS = 10224

/** Rewards for the stages that were cleared. */
export class welfare_passGiftBag_sys extends ActivityView {
  override initWidget(): void {
    const rows = rowsOf(STAGE_BONUS) ?? []
    const draw = () =>
      this.page.show(welfare_passGiftBag_unit, goalsOf(rows, zqx.NewStore.getData('LevelBonus').rwdStatus))
    this.follow(draw)
  }
}
