import { ActivityPage } from '../../core/kit'
import { zqx } from '../../zqx'
import { ThresholdPage } from './threshold_page'
import { THRESHOLDS } from './thresholds'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="fire"
    hero="bear"
    things={[1, 'gift']}
    title={['每日充值', 'Daily Top-up', '일일 충전']}
    line={['每天都有新礼物！', 'New gifts every day!', '매일 새로운 선물!']}
  />
)

const DAY = 86_400

/** Rewards for what is paid today. */
export class limitActivities_dailyTiredFilling extends ThresholdPage {
  protected readonly member = THRESHOLDS.daily

  override initWidget(): void {
    super.initWidget()
    this.countToMidnight()
  }

  private countToMidnight(): void {
    const { curSecondToTimestamp, getSecondToByTimeString } = zqx.CodeBase
    this.page.time.until(curSecondToTimestamp(DAY), {
      text: 1002075,
      format: getSecondToByTimeString,
      onEnd: () => this.countToMidnight(),
    })
  }
}
