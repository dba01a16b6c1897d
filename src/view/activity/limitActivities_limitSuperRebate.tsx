import { Pending } from '../../core/component/pending'
import { ActivityPage, Btn, BtnFace, type Words, worded } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { ActivityView } from './activity_view'
import {
  limitActivities_dailyRecharge_shop_unit,
  type Offer,
} from './limitActivities_dailyRecharge_shop_unit'
import { rebateOffers, SUPER_REBATE } from './offers'
import { rowsOf } from './rows'
import { STANDING, StandingBar } from './standing_bar'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_dailyRecharge_shop_unit"
    wash="night"
    hero="moth"
    things={['coins-1', 'pouch']}
    title={['超级返利', 'Super Rebate', '슈퍼 페이백']}
    line={['签到和充值都能获得积分。', 'Check in and top up for points.', '출석과 충전으로 포인트 적립!']}
    between={STANDING}
  >
    <StandingBar name="standing" hidden>
      <Btn
        name="btnSign"
        label="txtSign"
        as="small"
        width={172}
        right={18}
        centerY={0}
        click="didClickSignBtn"
      />
    </StandingBar>
  </ActivityPage>
)

const POINTS = 23
const SIGN_IN: Words = ['签到', 'Check in', '출석']
const SIGNED_IN: Words = ['已签到', 'Checked in', '출석 완료']
const LEFT: Words = ['剩余 ${str0}', '${str0} left', '${str0}회 남음']

const points = () => roleData().superrebate ?? 0
const hasSigned = () => !!zqx.NewStore.getData('ActSuperRebateSignData').sign

/** A daily sign-in for rebate points, and the shop that takes them. */
export class limitActivities_limitSuperRebate extends ActivityView {
  private readonly asking = new Pending(this)

  override initWidget(): void {
    const rows = rowsOf(SUPER_REBATE)
    if (!rows) return
    this.shown('standing', true)
    const end = zqx.DataMgr.getDataInst('Active').getActivityOpenTimeEnded(SUPER_REBATE)
    this.page.time.until(end, { format: zqx.CodeBase.getSecondToByTimeString, over: 1002067 })
    this.follow(() => this.draw(rows))
  }

  private draw(rows: RewardRow[]): void {
    this.part('standing', StandingBar).show(POINTS, text(1003081, points()))
    this.part('btnSign', BtnFace).show(hasSigned() ? 'grey' : 'gold', hasSigned() ? SIGNED_IN : SIGN_IN)
    const offers = rebateOffers(rows).map(
      ({ id, goods, left, price }): Offer => ({
        goods,
        points: POINTS,
        price,
        affordable: price <= points(),
        stock: left < Infinity ? worded(LEFT, left) : '',
        soldOut: !left,
        buy: () => this.buy(id, left, price),
      }),
    )
    this.page.show(limitActivities_dailyRecharge_shop_unit, offers)
  }

  private buy(id: number, left: number, price: number): void {
    if (!left) refuse(1002437)
    else if (price > points()) refuse(1003933)
    else this.asking.ask(Proto_MAP.Activity.MsgGetSuperRebateRwdReq, { id })
  }

  didClickSignBtn(): void {
    if (hasSigned()) refuse(1003934)
    else this.asking.ask(Proto_MAP.Activity.MsgSignSuperRebateSignReq)
  }
}
