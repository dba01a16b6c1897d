import { ActivityPage } from '../../core/kit'
import { ThresholdPage } from './threshold_page'
import { THRESHOLDS } from './thresholds'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="spark"
    hero="gift"
    things={['candy', 'star']}
    title={['超值礼包', 'Value Packs', '실속 패키지']}
    line={[
      '充值即送，装得满满。',
      'Packed to the brim, and free with your top-ups.',
      '충전하면 가득 담아 드려요.',
    ]}
  />
)

/** Gift bags for what is paid during the event. */
export class limitActivities_limitPremiumGiftBag extends ThresholdPage {
  protected readonly member = THRESHOLDS.premiumBag
}
