import { ActivityPage } from '../../core/kit'
import { ThresholdPage } from './threshold_page'
import { THRESHOLDS } from './thresholds'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="night"
    hero="stag"
    things={['crown', 1]}
    title={['终身累充', 'Lifetime Gifts', '평생 누적 충전']}
    line={['感谢一路相伴，永不过期。', 'Our thanks, with no deadline.', '기한 없는 감사의 선물.']}
  />
)

/** Rewards for all that was ever paid. */
export class limitActivities_lifeAccumulated extends ThresholdPage {
  protected readonly member = THRESHOLDS.lifetime
}
