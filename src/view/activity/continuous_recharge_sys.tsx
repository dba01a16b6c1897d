import { ActivityPage, ClaimStatus, inClaimOrder, type Words, worded } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { ActivityView } from './activity_view'
import type { GoalLine } from './limitActivities_onceRecharge_unit'
import { rowsOf } from './rows'
import { STANDING, StandingBar } from './standing_bar'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="spark"
    hero="toadstool"
    things={['battery', 1]}
    title={['连续充值', 'Top-up Streak', '연속 충전']}
    line={['每天一点，越来越好。', 'A little each day goes far.', '매일 조금씩, 선물은 점점 크게.']}
    between={STANDING}
  >
    <StandingBar name="standing" />
  </ActivityPage>
)

const STREAK = 10364
const DAYS: Words = ['已充值天数：${str0}', 'Days topped up: ${str0}', '충전한 날: ${str0}일']

/** A reward for each further day with a payment. */
export class continuous_recharge_sys extends ActivityView {
  override initWidget(): void {
    const rows = rowsOf(STREAK) ?? []
    this.page.showDates(STREAK)
    this.follow(() => this.draw(rows))
  }

  private draw(rows: readonly RewardRow[]): void {
    const { day = 0, rwdStatus = [] } = zqx.NewStore.getData('ActContinueRechargeData')
    this.part('standing', StandingBar).show('flame', worded(DAYS, day))
    const lines = rows.map(({ cond, reward }): GoalLine => {
      const pos = Number(cond[1])
      const status = rwdStatus.find((state) => state.pos === pos)?.status ?? ClaimStatus.unreached
      return {
        title: text(1003928, pos, cond[3]),
        rewards: reward,
        status,
        texts: [1002099, 1002100],
        claim: () => zqx.Net.request(Proto_MAP.Activity.MsgGetContinueRechargeRwdReq, { pos }),
      }
    })
    this.showLines(inClaimOrder(lines))
  }
}
