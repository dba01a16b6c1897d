import { ActivityPage } from '../../core/kit'
import { ThresholdPage } from './threshold_page'
import { THRESHOLDS } from './thresholds'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="leaf"
    hero="chest-0"
    things={['key', 1]}
    title={['累计充值', 'Total Top-up', '누적 충전']}
    line={['每一笔都算数。', 'Every top-up counts.', '모든 충전이 쌓여요.']}
  />
)

/** Rewards for all that is paid during the event. */
export class limitActivities_accumulatedRecharge extends ThresholdPage {
  protected readonly member = THRESHOLDS.accumulated

  protected override drawHead(): void {
    this.page.showDates(this.member.actId, 1002114)
  }
}
