import { ActivityPage, ClaimStatus, inClaimOrder, type Words, worded } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import type { Sent } from '../../mgrs/requests'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { ActivityView } from './activity_view'
import type { GoalLine } from './limitActivities_onceRecharge_unit'
import { rowsOf } from './rows'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="water"
    hero="beetle"
    things={[2, 1]}
    title={['消费返还', 'Cashback', '소비 환급']}
    line={['花掉的钻石，还你一部分！', 'Spend, and get some back!', '쓴 만큼 돌려받으세요!']}
  />
)

const CASHBACK = 10169
const TARGET: Words = ['累计消费${str0}钻石', 'Spend ${str0} diamonds', '다이아 ${str0}개 소비']

const showEnd = () => zqx.DataMgr.getDataInst('Active').getActivityShowTimeEnded(CASHBACK)

/** Gives back some of the diamonds that are spent; its thresholds come with the server's state. */
export class consumeActivity_sys extends ActivityView {
  private rows: readonly RewardRow[] = []

  override initWidget(): void {
    this.follow(this.readActivity)
    this.follow(this.draw)
  }

  private readActivity(): void {
    this.rows = rowsOf(CASHBACK) ?? []
    const start = zqx.DataMgr.getDataInst('Active').getActivityShowTimeStart(CASHBACK)
    const dates = zqx.CodeBase.getSpanByTime(start, showEnd())
    this.page.time.until(showEnd(), { format: () => dates, over: 1002067 })
  }

  private draw(): void {
    const { costgold: spent = 0, rwdStatus = [] } = zqx.NewStore.getData('costglod')
    const states = inClaimOrder(rwdStatus.map((state, at) => ({ ...state, pos: at + 1 })))
    this.showLines(
      states.map(({ key, cond: target, status, pos }): GoalLine => {
        const reached = status === ClaimStatus.ready ? status : ClaimStatus.claimed
        return {
          title: worded(TARGET, target),
          rewards: this.rows.find((row) => row.key === key)?.reward,
          status: spent < target ? ClaimStatus.unreached : reached,
          progress: [spent, target, `${spent}/${target}`],
          claim: () => this.claim(pos),
        }
      }),
    )
  }

  private claim(pos: number): Sent | undefined {
    if (zqx.CodeBase.getServTime() < showEnd())
      return zqx.Net.request(Proto_MAP.Activity.MsgCostRebateRwdReq, { pos })
    tell(1002068)
    this.draw()
    return undefined
  }
}
