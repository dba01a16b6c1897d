import { ActivityPage } from '../../core/kit'
import { ThresholdPage } from './threshold_page'
import { THRESHOLDS } from './thresholds'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="water"
    hero="fox"
    things={[1, 'ticket']}
    title={['单笔充值', 'Single Top-up', '단일 충전']}
    line={['一次充得多，礼物就更好！', 'Go big, get a bigger gift!', '한 번에 많이, 선물도 크게!']}
  />
)

/** Rewards for the size of a single payment. */
export class limitActivities_onceRecharge extends ThresholdPage {
  protected readonly member = THRESHOLDS.single

  protected override drawHead(): void {
    this.page.showDates(this.member.actId, 1002114)
  }
}
