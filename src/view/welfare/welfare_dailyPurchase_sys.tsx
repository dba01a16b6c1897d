import { Pending } from '../../core/component/pending'
import { ActivityPage } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'
import { ActivityView, rowsOf } from '../activity'
import { rowsOfShop } from '../shop'
import { welfare_dailyPurchase_unit } from './welfare_dailyPurchase_unit'

export const layout = (
  <ActivityPage
    name="page"
    cell="welfare_dailyPurchase_unit"
    columns={0}
    grow
    wash="fire"
    hero="jelly"
    things={['sack-3', 'ticket-0']}
    title={['每日特惠', 'Daily Offers', '일일 특가']}
    line={['每天零点补货。', 'Restocked every midnight.', '매일 자정에 다시 채워져요.']}
  />
)

const DAILY_OFFERS = 10218
const SHOP = 10

const leftToday = (offer: number | undefined) =>
  zqx.NewStore.getData('DailyLimitBuy').list?.find(({ id }) => id === offer)?.daylimit ?? 0

/** Goods at a discount, a few of each a day. */
export class welfare_dailyPurchase_sys extends ActivityView {
  /** The same message comes for other reasons. */
  private readonly buying = new Pending(this).untilDiffers(({ id }) => leftToday(id))

  override initWidget(): void {
    if (rowsOf(DAILY_OFFERS)) this.follow(this.draw)
  }

  private draw(): void {
    const rows = rowsOfShop(SHOP)
    const { list = [] } = zqx.NewStore.getData('DailyLimitBuy')
    const buy = (id: number) => this.buying.ask(Proto_MAP.Activity.MsgDailyLimitBuyRwdReq, { id })
    const offers = list.flatMap(({ id, daylimit }) => {
      const mall = rows.find((row) => row.id === id)
      if (!mall) warnOnce('There is no daily offer', id)
      return mall ? [{ mall, daylimit, buy }] : []
    })
    this.page.show(welfare_dailyPurchase_unit, offers)
  }
}
