import { ActivityPage, Btn } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { showPoints } from './point_shop'
import { rowsOf } from './rows'
import { STANDING, StandingBar } from './standing_bar'
import { ThresholdPage } from './threshold_page'
import { THRESHOLDS } from './thresholds'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="light"
    hero="shop"
    things={['ticket-6', 2]}
    title={['日充加赠', 'Top-up Bonus', '충전 보너스']}
    line={[
      '每天攒积分，商店换好礼。',
      'Collect bonus points every day and trade them in.',
      '매일 포인트를 모아 교환하세요.',
    ]}
    between={STANDING}
  >
    <StandingBar name="standing">
      <Btn
        text={['兑换商店', 'Shop', '교환 상점']}
        as="small"
        width={172}
        right={18}
        centerY={0}
        click="didClickShop"
      />
    </StandingBar>
  </ActivityPage>
)

const SHOP_WAY = 83

/** Points for what is paid today, and the way to their shop. */
export class limitActivities_dailyRecharge extends ThresholdPage {
  protected readonly member = THRESHOLDS.dailyPlus

  override initWidget(): void {
    super.initWidget()
    if (rowsOf(this.member.actId)) this.follow(() => showPoints(this.part('standing', StandingBar)))
    this.addStateLister(({ result }) => {
      if (!result) refuse(1002153)
    }, 'MsgExchangePropRsp')
  }

  didClickShop(): void {
    zqx.CodeBase.openDesignatedUI(SHOP_WAY)
  }
}
