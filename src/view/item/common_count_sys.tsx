import { Pending } from '../../core/component/pending'
import { Btn, Piece, Pop, Strip, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { isRaisedByVip, usesLeft } from '../../mgrs/code_base/counts'
import { remaining } from '../../mgrs/code_base/limits'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openRecharge } from '../common/open_ways'
import { view_base } from '../view_base'

export const layout = (
  <Pop title={['购买次数', 'Buy an attempt', '횟수 구매']} width={576}>
    <Txt name="txtTop" as="rowTitle" />
    <Strip is="pill" gap={8} padding={{ left: 16, right: 24, top: 4, bottom: 6 }}>
      <Piece is="cur-diamond" width={40} height={40} />
      <Txt name="txtCost" as="number" dark />
    </Strip>
    <Txt name="txtLeft" as="note" role="note" />
    <Btn text={['购买', 'Buy', '구매']} kind="gold" pays click="clickAllBuy" />
  </Pop>
)

const TRIES_LEFT = 1002676
const PURCHASES_LEFT = 1002621
const [NOTICE, NO_TRIES] = [1001017, 1002677]
const MORE_WITH_VIP = 1002678
const GET_DIAMONDS = 1002247
const NO_MORE_TODAY = 1001982

/** Sells one more use of a count group at a time. */
export class common_count_sys extends view_base {
  private readonly buying = new Pending(this)
  private group = 0
  private withoutTotal = false

  /** With a `type` it tells only what is left. */
  override initData({ id = 0, type }: { id?: number; type?: number } = {}): void {
    this.group = id
    this.withoutTotal = !!type
  }

  override initWidget(): void {
    this.follow(this.fill)
  }

  private offer(): { price: number; left: number } {
    const { canBuy, costNum = 0, countInfo } = zqx.CodeBase.getCountCfgData(this.group)
    return { price: costNum, left: remaining(canBuy, countInfo?.buy) }
  }

  private fill(): void {
    const { today = 0, todayall = 0 } = zqx.CodeBase.getOneTypeCount(this.group) ?? {}
    const { price, left } = this.offer()
    const total = this.withoutTotal ? '' : `/${todayall}`
    this.write('txtTop', `${text(TRIES_LEFT)}${today}${total}`)
    this.write('txtCost', price)
    this.write('txtLeft', left < Infinity ? `${text(PURCHASES_LEFT)}${left}` : '')
  }

  clickAllBuy(): void {
    const { price, left } = this.offer()
    if (!left) return this.refuse()
    if (zqx.CodeBase.itemEnough({ id: DIAMONDS, count: price, showpop: true }))
      this.buying.ask(Proto_MAP.Count.MsgCountBuyReq, { groupId: this.group, count: 1 })
  }

  private refuse(): void {
    if (!isRaisedByVip(this.group)) return tell(NO_MORE_TODAY)
    zqx.ViewMgr.showAlert({
      title: text(usesLeft(this.group) ? NOTICE : NO_TRIES),
      describe: text(MORE_WITH_VIP),
      sureText: text(GET_DIAMONDS),
      sureCallback: () => openRecharge(),
    })
  }
}
