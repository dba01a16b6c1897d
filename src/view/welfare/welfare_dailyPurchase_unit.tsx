import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { amountsOf, Btn, Cost, Piece, Rewards, SaleTag, Stamp, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { itemName } from '../../mgrs/code_base/items'
import { refuse, text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import type { MallRow } from '../../tables/rows/mall'
import { zqx } from '../../zqx'
import { colorName } from '../item/item_face'
import { FormerPrice } from '../recharge'

const [BUY, SOLD_OUT, LEFT_TODAY] = [1002247, 1002292, 1002291]
const line = { width: 196, align: 'center', overflow: 'shrink' } as const

export const layout = (
  <Piece is="card" width={222} height={318}>
    <node name="ndOffer">
      <Rewards name="goods" size={96} most={196} y={86} />
      <Txt name="txtName" as="label" y={18} {...line} />
      <Txt name="txtLeft" as="note" role="note" y={-10} {...line} />
      <row y={-48} gap={12}>
        <FormerPrice name="txtFormer" />
        <Cost name="price" bare="page" />
      </row>
    </node>
    <Btn name="btnBuy" text={BUY} as="small" width={186} y={-108} click="didClickGetBtn" />
    <Stamp name="ndSoldOut" text={SOLD_OUT} y={-106} scale={0.85} />
    <SaleTag name="tagDiscount" left={0} top={4} scale={0.85} />
  </Piece>
)

export interface DailyOffer {
  mall: MallRow
  /** Purchases left today. */
  daylimit: number
  buy(id: number): void
}

/** The text of a discount to one tenth; the others follow it. */
const DISCOUNTS = 1002298
const BAG_FULL = 1003058

/** One of the day's offers. */
export class welfare_dailyPurchase_unit extends BaseComponent {
  private offer: DailyOffer | undefined

  initData(_index: number, offer: DailyOffer): void {
    const { mall, daylimit } = offer
    const [{ id = 0 } = {}] = amountsOf(mall.itemModelId)
    const [tenths] = mall.discountId ?? []
    this.offer = offer
    this.part('goods', Rewards).show(mall.itemModelId)
    this.write('txtName', itemName(id))
    colorName(this.part('txtName', Label), Config('item')?.[id]?.quality)
    this.part('tagDiscount', SaleTag).show(tenths ? DISCOUNTS + tenths - 1 : undefined)
    this.write('txtFormer', mall.originalcost)
    this.part('price', Cost).show({ id: DIAMONDS, count: mall.cost })
    this.write('txtLeft', `${text(LEFT_TODAY).trimEnd()} ${daylimit}/${mall.daylimit ?? daylimit}`)
    this.part('ndOffer').opacity = daylimit > 0 ? 255 : 153
    this.shown('btnBuy', daylimit > 0)
    this.shown('ndSoldOut', daylimit <= 0)
  }

  didClickGetBtn(): void {
    if (!this.offer) return
    if (zqx.DataMgr.getDataInst('Bag').freeCells() <= 0) return refuse(BAG_FULL)
    const { mall, buy } = this.offer
    zqx.ViewMgr.showUI('welfare_dailyPurchase_pop', null, 0, { cost: mall.cost ?? 0, id: mall.id, buy }, true)
  }
}
