import { ActivityPage } from '../../core/kit'
import { zqx } from '../../zqx'
import { ThresholdPage } from './threshold_page'
import { THRESHOLDS } from './thresholds'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="stone"
    hero="turtle"
    things={['sack-3', 'balloon']}
    title={['全服团购', 'Group Buy', '공동 구매']}
    line={['人越多，礼越多！', 'The more, the merrier!', '함께할수록 커지는 선물!']}
  />
)

/** Rewards that need a payment of one's own and enough buyers on the server. */
export class limitActivities_limitGroupPurchase extends ThresholdPage {
  protected readonly member = THRESHOLDS.groupPurchase

  protected override drawHead(): void {
    const { getActivityShowTimeStart, getActivityOpenTimeEnded } = zqx.DataMgr.getDataInst('Active')
    const { actId } = this.member
    this.page.time.dates(getActivityShowTimeStart(actId), getActivityOpenTimeEnded(actId), 1002095)
  }
}
