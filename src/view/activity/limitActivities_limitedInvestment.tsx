import { Pending } from '../../core/component/pending'
import {
  ActivityPage,
  ClaimBtn,
  ClaimStatus,
  costsOf,
  Gauge,
  Piece,
  Rewards,
  Strip,
  Txt,
} from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { ActivityView } from './activity_view'
import { termsOf } from './investment'
import type { GoalLine } from './limitActivities_onceRecharge_unit'
import { rowsOf } from './rows'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="leaf"
    hero="snail"
    things={['ingot', 1]}
    title={['限时投资', 'Investment', '한정 투자']}
    line={['投资一次，天天有回报。', 'Invest once, collect every day.', '한 번 투자하고 매일 받으세요.']}
    head={216}
    between={258}
  >
    <Piece name="ndTerms" is="card" left={0} right={0} top={226} height={250} hidden>
      <Txt name="txtNeed" as="rowTitle" left={28} right={236} top={22} height={36} overflow="shrink" />
      <Gauge name="progress" width={204} right={24} top={26} />
      <Rewards name="showcase" cell="activity_itemicon_unit" size={88} left={26} right={236} top={68} />
      <Txt name="txtInvesting" as="note" role="note" left={28} top={164} />
      <Txt name="txtClaiming" as="note" role="note" left={28} top={192} />
      <column right={24} top={80} width={204} gap={12}>
        <Strip name="price" is="pill" height={48} gap={8} padding={{ left: 6, right: 18 }}>
          <Piece is="cur-diamond" width={40} height={40} />
          <Txt name="txtPrice" as="count" size={26} dark />
        </Strip>
        <ClaimBtn name="btnInvest" as="normal" width={204} />
      </column>
    </Piece>
  </ActivityPage>
)

const INVESTMENT = 10148
const PRICE_ROW = 19
const [NOT_INVESTED, INVESTED] = [0, 1]
const TOO_LATE = 1002207

function price(): number {
  return costsOf(PRICE_ROW)[0]?.count ?? 0
}

const showEnd = () => zqx.DataMgr.getDataInst('Active').getActivityShowTimeEnded(INVESTMENT)
const isOver = () => zqx.CodeBase.getServTime() > showEnd()

/** Diamonds that are invested once bring a gift at once, and a reward each day. */
export class limitActivities_limitedInvestment extends ActivityView {
  private readonly asking = new Pending(this)
  private need = 0
  private lateFrom = Infinity

  override initWidget(): void {
    const rows = rowsOf(INVESTMENT)
    if (!rows) return
    this.shown('ndTerms', true)
    this.follow(() => {
      this.drawTerms(rows)
      this.drawDays(rows)
    })
  }

  private drawTerms(rows: readonly RewardRow[]): void {
    const { isRecharge, isInvest, investType, diamonds = 0 } = zqx.NewStore.getData('LimitInvest')
    const start = zqx.DataMgr.getDataInst('Active').getActivityShowTimeStart(INVESTMENT)
    const { need, showcase, investing, claiming } = termsOf(rows, investType, start, showEnd())
    this.need = need
    this.lateFrom = claiming[0] > start ? claiming[0] : Infinity
    const isLate = !isRecharge && this.isLate()
    const { getSpanByTime } = zqx.CodeBase
    this.write('txtInvesting', isOver() ? text(1002204) : text(1002202, getSpanByTime(...investing)))
    this.write('txtClaiming', text(1002203, getSpanByTime(...claiming)))
    this.write('txtNeed', isLate ? text(TOO_LATE) : text(investType === 1 ? 1002205 : 1001972, need))
    this.part('progress', Gauge).show(diamonds, need, text(1002129, diamonds, need))
    this.part('showcase', Rewards).show(showcase)

    const status = isRecharge ? isInvest : ClaimStatus.unreached
    const press = () => this.didClickBtn()
    this.part('btnInvest', ClaimBtn).show(
      { status, go: isLate ? undefined : press, why: TOO_LATE, claim: press, texts: [1002212, 1002125] },
      false,
    )
    this.write('txtPrice', price())
    this.shown('price', status !== ClaimStatus.claimed)
  }

  private drawDays(rows: readonly RewardRow[]): void {
    const { rwdStatus = [] } = zqx.NewStore.getData('LimitInvest')
    if (!rwdStatus.length) return
    this.showLines(
      rows.flatMap(({ key, reward }): GoalLine | [] => {
        const state = rwdStatus[key - 1]
        const claim = () => zqx.Net.request(Proto_MAP.Activity.MsgLimitInvestRwdReq, { pos: key })
        return state ? { title: text(1002206, key), rewards: reward, status: state.status, claim } : []
      }),
    )
  }

  private isLate(): boolean {
    return zqx.CodeBase.getServTime() >= this.lateFrom
  }

  didClickBtn(): void {
    const { isRecharge, isInvest, diamonds = 0 } = zqx.NewStore.getData('LimitInvest')
    if (isOver()) return refuse(TOO_LATE)
    // Nobody is to pay for what can't be had any more.
    const lacks = (what: number) => refuse(this.isLate() ? TOO_LATE : what)
    if (!isRecharge) return lacks(1002315)
    if (isRecharge !== 1) return
    if (isInvest === INVESTED) this.asking.ask(Proto_MAP.Activity.MsgInvestRwdReq)
    if (isInvest !== NOT_INVESTED) return
    if ((roleData().gold ?? 0) < price()) return lacks(1001469)
    if (diamonds < this.need) return lacks(1002315)
    this.asking.ask(Proto_MAP.Activity.MsgLimitInvestReq)
  }
}
