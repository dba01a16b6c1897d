import { ActivityPage, Btn, BtnFace } from '../../core/kit'
import { DIAMONDS, lang } from '../../global'
import { ofKind } from '../../mgrs/code_base/activity_rows'
import { getPriceAtPayId } from '../../mgrs/code_base/rewards'
import { text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { configList } from '../../tables/config_value'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'
import { ActivityView, rowsOf, STANDING, StandingBar } from '../activity'
import { openRecharge } from '../common/open_ways'
import { fundFigures } from './fund_figures'
import { goalsOf } from './goals'
import { welfare_growthFund_unit } from './welfare_growthFund_unit'

export const layout = (
  <ActivityPage
    name="page"
    cell="welfare_growthFund_unit"
    wash="night"
    hero="sprout"
    things={['ingot-2', 1]}
    title={['成长基金', 'Growth Fund', '성장 펀드']}
    line={['你成长，它也成长。', 'It grows as you do.', '내가 자라면 함께 자라요.']}
    between={STANDING}
  >
    <StandingBar name="figures" />
    <Btn
      name="btnBuy"
      label="txtBuy"
      kind="gold"
      as="small"
      width={232}
      right={8}
      top={281}
      click="didClickBtnFunc"
      hidden
    />
  </ActivityPage>
)

const GROWTH_FUND = 10216
const FIGURES = 10423
/** The kind of the row that names the product. */
const PAYMENT = 1
const BUY = 1002211

const paymentOf = (rows: readonly RewardRow[]) => ofKind(rows, PAYMENT).at(-1)

/** A fund that is bought once, and pays at each of its levels. */
export class welfare_growthFund_sys extends ActivityView {
  override initWidget(): void {
    const rows = rowsOf(GROWTH_FUND)
    this.shown('figures', !!rows)
    if (!rows) return
    const [total = 0, times = 0] = configList(FIGURES).map(Number)
    this.part('figures', StandingBar).show(DIAMONDS, fundFigures(total, times))
    this.follow(() => this.draw(rows))
  }

  didClickBtnFunc(): void {
    openRecharge({ rechargeId: Number(paymentOf(rowsOf(GROWTH_FUND) ?? [])?.cond[1]) })
  }

  private draw(rows: readonly RewardRow[]): void {
    const { buyFund = false, awdStatus } = zqx.NewStore.getData('GrowthFundInfo')
    const payment = paymentOf(rows)
    this.shown('btnBuy', !!payment && !buyFund)
    if (payment) {
      const price = getPriceAtPayId(Number(payment.cond[1])) || 0
      this.part('btnBuy', BtnFace).show('gold', lang.MoneySign + text(BUY, price))
    } else warnOnce('没有数据', GROWTH_FUND)
    this.page.show(
      welfare_growthFund_unit,
      goalsOf(rows, awdStatus).map((goal) => ({ ...goal, buyFund })),
    )
  }
}
