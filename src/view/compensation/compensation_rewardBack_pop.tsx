import { Banner, CostBtn, costsOf, Pop, Rich, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { offerMore } from '../common/afford'
import { view_base } from '../view_base'
import { nameOfKind } from './kinds'

export const layout = (
  <Pop width={576} title={['资源找回', 'Missed rewards', '놓친 보상']} gap={20}>
    <Banner wash="wind" hero="hourglass-2" things={['sack-1', 2]} width={496} height={184} />
    <Rich name="rtQuestion" width={496} align="center" />
    <Txt name="txtCount" as="label" role="note" />
    <CostBtn name="btnGet" text={['找回', 'Buy back', '되찾기']} kind="gold" width={340} />
  </Pop>
)

const PRICE = 30
const [QUESTION, MISSED] = [1002960, 1002961]
/** A row of `color`. */
const GREEN = 1

/** Asks before the missed rewards of one kind are bought back. */
export class compensation_rewardBack_pop extends view_base {
  private missed = { name: '', count: 0 }

  override initData(missed: { name: string; count: number }): void {
    this.missed = missed
  }

  override initWidget(): void {
    const { name, count } = this.missed
    const [cost] = costsOf(PRICE)
    const { addRtColor, getValueColor } = zqx.CodeBase
    this.write('rtQuestion', text(QUESTION, addRtColor(nameOfKind(name), getValueColor(GREEN).color)))
    this.write('txtCount', text(MISSED, count))
    this.part('btnGet', CostBtn).show(cost, () => this.didClickGet(), offerMore)
  }

  private didClickGet(): void {
    zqx.Net.request(Proto_MAP.Compensate.MsgCompensateGetRewardReq, { name: this.missed.name })
    this.close()
  }
}
