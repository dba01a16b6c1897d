import { zqx } from '../../../zqx'
import { limitActivities_dailyRecharge_shop_unit, type Offer, offerLayout } from '../../activity'

export const layout = offerLayout

/** Goods for wheel points. */
export class bigTurntable_shop_view_item_unit extends limitActivities_dailyRecharge_shop_unit {
  private ware: Offer | undefined

  override initData(index: number, ware: Offer): void {
    this.ware = ware
    const goods = ware.goods && { ...ware.goods, click: () => this.didClickItem() }
    super.initData(index, { ...ware, goods, buy: () => this.didClickBuy() })
  }

  didClickBuy(): void {
    this.ware?.buy()
  }

  didClickItem(): void {
    if (this.ware?.goods) zqx.CodeBase.openItemView(this.ware.goods)
  }
}
