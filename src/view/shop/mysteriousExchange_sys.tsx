import { Pending } from '../../core/component/pending'
import { ActivityPage } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { leftOf } from '../../mgrs/code_base/stock'
import { askWatchedShops } from '../../mgrs/code_base/watched_shops'
import { type Mall, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import type { Question } from '../common/ancientRuins_out_pop'
import { view_base } from '../view_base'
import { rowsOfShop } from './goods'
import { mysteriousExchange_unit } from './mysteriousExchange_unit'

export const layout = (
  <node cover>
    <ActivityPage
      name="page"
      wash="night"
      hero="moth"
      things={['key-6', 'rune-4']}
      title={['神秘兑换', 'Mystery trade', '신비한 교환']}
      line={['夜行商人只停留几天', 'The night pedlar stays only a few days', '밤의 행상인은 며칠만 머물러요']}
      cell="mysteriousExchange_unit"
    />
  </node>
)

const EXCHANGE = 10358
const SHOP = 22
const TOO_LITTLE = 1003859

/** An event that trades items for goods, each up to a limit. */
export class mysteriousExchange_sys extends view_base {
  private readonly page = this.part('page', ActivityPage)
  private readonly trading = new Pending(this)
  /** The price of the trade that was asked for last, until it was told. */
  private spent: { id: number | undefined; count: number | undefined } | undefined
  private times: number[] = []

  override initWidget(): void {
    this.addStateLister(({ shop }) => shop?.type === SHOP && this.draw(shop), 'MsgMallBuyInfoRsp')
    this.addStateLister(({ shop }) => shop?.type === SHOP && this.traded(shop), 'MsgBuyMallItemRsp')
    this.addStateLister((question) => this.trade(question), 'mysteriousExchange_btnBuy')
    this.nowAndAt(() => zqx.Net.request(Proto_MAP.Mall.MsgMallBuyInfoReq, { type: SHOP }), 'NetReconnected')
  }

  private draw({ list, actTime }: Mall.ShopData): void {
    const [start = 0, end = 0] = actTime
    this.times = actTime
    const { data: rows = [] } = zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(EXCHANGE)
    const offered = list.filter(({ id }) => rows.some(({ cond }) => Number(cond[1]) === id))
    this.page.time.dates(start, end)
    this.page.show(
      mysteriousExchange_unit,
      rowsOfShop(SHOP).flatMap((row) => {
        const entry = offered.find(({ id }) => id === row.itemModelId)
        return entry ? [{ row, left: leftOf(entry), start, end }] : []
      }),
    )
    askWatchedShops()
  }

  /** Every yes of the shared question comes here, also those without goods. */
  private trade({ id, costId, cost, show }: Question): void {
    if (!id) return
    if (show) return refuse(TOO_LITTLE)
    if (this.trading.ask(Proto_MAP.Mall.MsgBuyMallItemReq, { id, count: 1, actId: EXCHANGE }))
      this.spent = { id: costId, count: cost }
  }

  private traded(shop: Mall.ShopData): void {
    // It may leave out what hasn't changed.
    this.draw({ ...shop, actTime: shop.actTime.length ? shop.actTime : this.times })
    if (this.spent) zqx.ViewMgr.showConsumeItemTips([this.spent])
    this.spent = undefined
  }
}
