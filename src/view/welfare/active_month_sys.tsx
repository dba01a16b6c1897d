import { amountsOf, Banner, ClaimStatus, FullView, type Words, worded } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { rowsOf } from '../activity'
import { priceText } from '../recharge'
import { view_base } from '../view_base'
import { DiamondCard } from './diamond_card'
import { shareWidth } from './halves'

export const layout = (
  <FullView title={['月卡', 'Diamond cards', '다이아 카드']}>
    <Banner
      wash="night"
      hero="snail"
      things={[1, 'moon-2']}
      title={['细水长流', 'Slow & Steady', '차곡차곡']}
      line={1001301}
      top={0}
    />
    <DiamondCard
      name="month"
      wash="water"
      title={['钻石月卡', 'Monthly diamonds', '다이아 월간 카드']}
      left={0}
    />
    <DiamondCard
      name="lifetime"
      wash="fire"
      title={['钻石终身卡', 'Diamonds for life', '다이아 평생 카드']}
      right={0}
    />
  </FullView>
)

const MONTH_CARDS = 10145
/** `type` is that of a claim; `rows` are the places of what comes at once and daily. */
const MONTH = { part: 'month', type: 1, product: 130, ratio: 4, rows: [2, 0] }
const LIFETIME = { part: 'lifetime', type: 2, product: 131, ratio: 5, rows: [3, 1] }

const PAYS: Words = [
  '立得<color=#7A3FC4>${str0}</color>钻石，\n每天再领<color=#7A3FC4>${str1}</color>钻石',
  '<color=#7A3FC4>${str0}</color> diamonds now,\nthen <color=#7A3FC4>${str1}</color> every day',
  '즉시 다이아 <color=#7A3FC4>${str0}</color>개, 그리고 매일 <color=#7A3FC4>${str1}</color>개',
]
const RENEW: Words = ['${str0} 续费', '${str0} to renew', '${str0} 연장']

/** An older page with a month card and a lifetime card of its own. No way leads to it. */
export class active_month_sys extends view_base {
  private counts: number[] | undefined

  /** The gallery has no activities, and names the diamonds of the four rows itself. */
  override initData({ counts }: { counts?: number[] } = {}): void {
    this.counts = counts ?? rowsOf(MONTH_CARDS)?.map(({ reward }) => amountsOf(reward)[0]?.count ?? 0)
  }

  override initWidget(): void {
    shareWidth(this.part('content'), this.part('month'), this.part('lifetime'))
    for (const name of ['MsgMonthCardInfoRsp', 'MsgMonthCardRwdRsp'] as const)
      this.addStateLister(() => this.draw(), name)
    const { counts } = this
    for (const { part, product, ratio, rows } of [MONTH, LIFETIME]) {
      const card = this.part(part, DiamondCard)
      const paid = (at: number) => Math.floor((counts?.[at] ?? 0) * zqx.CodeBase.getRatioAdd(ratio))
      card.art.show(product)
      if (counts) card.describe(worded(PAYS, ...rows.map(paid)))
    }
    if (counts) this.draw()
  }

  private draw(): void {
    const { monStatus, superStatus, monEnd = 0, monBuy } = zqx.NewStore.getData('monthInfo')
    const ended = monBuy && monStatus === ClaimStatus.claimed && !zqx.CodeBase.getCountDownByTimeStamp(monEnd)
    if (ended) this.drawButton(MONTH, ClaimStatus.unreached, worded(RENEW, priceText(MONTH.product)))
    else this.drawButton(MONTH, monStatus)
    this.drawButton(LIFETIME, superStatus, undefined, monStatus !== ClaimStatus.ready)
  }

  private drawButton(
    { part, type, product }: typeof MONTH,
    status: number | undefined,
    price = priceText(product),
    gold = true,
  ): void {
    const { button } = this.part(part, DiamondCard)
    const go = () =>
      zqx.SdkMgr.requestRecharge({ payId: product, left: product === LIFETIME.product ? 1 : Infinity })
    const claim = () => zqx.Net.request(Proto_MAP.Activity.MsgMonthCardRwdReq, { type })
    button.node.active = true
    button.show({ status, texts: [price], go, claim, pays: true }, gold)
  }
}
