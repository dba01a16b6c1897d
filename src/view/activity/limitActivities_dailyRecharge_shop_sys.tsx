import { Pending } from '../../core/component/pending'
import { type Amount, amountsOf, List, Pop } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse, tellPrice } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { priceOf } from '../shop'
import { view_base } from '../view_base'
import {
  limitActivities_dailyRecharge_shop_unit,
  type Offer,
} from './limitActivities_dailyRecharge_shop_unit'
import { pointShopRows, showPoints } from './point_shop'
import { StandingBar } from './standing_bar'

export const layout = (
  <Pop title={['积分商店', 'Bonus shop', '포인트 상점']} width={688} gap={16}>
    <node width={608} height={80}>
      <StandingBar name="standing" top={0} />
    </node>
    <List name="offers" cell="limitActivities_dailyRecharge_shop_unit" width={608} height={650} gap={8} />
  </Pop>
)

/** Trades the points of the daily top-ups for goods. */
export class limitActivities_dailyRecharge_shop_sys extends view_base {
  private readonly trading = new Pending(this)
  /** Of the exchange that was asked for last. */
  private price: Amount | undefined

  override initWidget(): void {
    this.follow(this.draw)
    this.addStateLister(({ result }) => {
      if (result) tellPrice(this.price)
      this.price = undefined
    }, 'MsgExchangePropRsp')
  }

  private draw(): void {
    showPoints(this.part('standing', StandingBar))
    const offers = pointShopRows().map((row): Offer => {
      const price = priceOf(row)
      return {
        goods: amountsOf(row.itemModelId)[0],
        points: price.id,
        price: price.count,
        affordable: price.count <= heldOf(price.id),
        buy: () => this.trade(row.id, price),
      }
    })
    this.list('offers', limitActivities_dailyRecharge_shop_unit).showItem(offers)
  }

  private trade(propId: number, price: Amount): void {
    if (price.count > heldOf(price.id)) refuse(1002153)
    else if (this.trading.ask(Proto_MAP.Activity.MsgExchangePropReq, { propId })) this.price = price
  }
}
