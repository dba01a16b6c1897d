import { ActivityPage } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { STANDING, StandingBar } from './standing_bar'
import { ThresholdPage } from './threshold_page'
import { THRESHOLDS } from './thresholds'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="wind"
    hero="crab"
    things={['pouch', 1]}
    between={STANDING}
    title={['每日消费', 'Daily Spree', '일일 소비']}
    line={[
      '花钻石，领好礼，每天重置。',
      'Treat yourself, get a gift!',
      '다이아를 쓰면 선물을 드려요. 매일 초기화됩니다.',
    ]}
  >
    <StandingBar name="standing" />
  </ActivityPage>
)

/** Rewards for the diamonds that are spent today. */
export class limitActivities_dailyConsumption extends ThresholdPage {
  protected readonly member = THRESHOLDS.dailySpending

  protected override drawHead(spent: number): void {
    this.part('standing', StandingBar).show(DIAMONDS, text(1002070) + spent)
  }
}
