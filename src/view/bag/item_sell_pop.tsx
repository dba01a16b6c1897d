import { Label } from '#engine'
import { Btn, ItemCell, Pop, Showcase, Stepper, Txt } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { common_item_unit } from '../item/common_item_unit'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { CountChoice } from '../item/count_choice'

export const layout = (
  <Pop width={576} title={['出售', 'Sell', '판매']}>
    <Showcase width={496}>
      <prefab is="common_item_unit" name="ndItem" />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <Stepper name="txtNum" less="clickLessOne" more="clickAddOne" />
    <row gap={16}>
      <Txt text={['获得', 'You get', '획득']} as="label" />
      <ItemCell name="ndReturn" scale={0.8} />
    </row>
    <Btn text={['出售', 'Sell', '판매']} kind="gold" click="didClickSure" />
  </Pop>
)

const MAP_BAG = 2

interface Sale {
  item?: { id: number; uid?: number; count?: number | string }
  /** For one. */
  price?: number
  /** What is paid with. */
  costId?: number
  max?: number
  num?: number
}

/** Sells some of an item of the bag. */
export class item_sell_pop extends CountChoice {
  private sale: Sale = {}

  override initData(sale: Sale = {}): void {
    this.sale = sale
  }

  override initWidget(): void {
    const { item, max, num } = this.sale
    this.max = max || 1
    if (item) {
      this.part('ndItem', common_item_unit).setData({ item, count: `X${item.count ?? 0}` })
      zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
    }
    this.choose(num || 1)
  }

  protected override changed(number: number): void {
    const { price, costId } = this.sale
    this.part('ndReturn', common_itemicon_unit).setData({ id: costId || 1, count: number * (price || 1) })
  }

  didClickSure(): void {
    const { id = 0, uid } = this.sale.item ?? {}
    const held = zqx.NewStore.getData('bagInfo').mapBag?.find((item) => item.id === id)?.count ?? 0
    const count = this.number
    if (!uid || held < count) return
    zqx.Net.request(Proto_MAP.Bag.MsgSellReq, { type: MAP_BAG, list: [{ id: uid, count, args: [] }] })
    zqx.ViewMgr.showConsumeItemTips([{ id, count }])
    this.close()
  }
}
