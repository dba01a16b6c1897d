import { Pending } from '../../core/component/pending'
import { Btn, Pop, Stepper, Txt } from '../../core/kit'
import { tellPrice } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { CountChoice } from '../item/count_choice'
import { item_count_unit } from '../item/item_count_unit'
import { ItemHead, type ShownItem, stackInBag } from './shown_item'

export const layout = (
  <Pop width={576} title={['出售', 'Sell', '판매']}>
    <ItemHead name="head" width={496} />
    <Stepper name="txtNum" less="clickLessOne" more="clickAddOne" />
    <row gap={16}>
      <Txt text={['获得', 'You get', '획득']} as="label" />
      <prefab is="item_count_unit" name="ndReturn" />
    </row>
    <Btn name="btnSell" text={['出售', 'Sell', '판매']} kind="gold" click="didClickSure" />
  </Pop>
)

export const MAP_BAG = 2

export interface Sale {
  item?: ShownItem
  /** For one. */
  price?: number
  /** What is paid with. */
  costId?: number
  max?: number
  num?: number
}

/** So many of a stack, as a request names them. */
export const someOf = ({ uid: id = 0 }: ShownItem, count: number) => [{ id, count, args: [] }]

/** Sells some of an item of the bag. */
export class item_sell_pop extends CountChoice {
  private sale: Sale = {}
  protected item: ShownItem = { id: 0 }
  /** By the sale under way. */
  private sold: { id: number; count: number } | undefined
  /** Of a sale or, in an heir, of a craft. The window ends with the answer: nobody knows earlier how many are left. */
  protected readonly asking = new Pending(this, (how) => {
    if (how === 'answered') tellPrice(this.sold)
    if (how !== 'refused') this.close()
  }).untilPaid(() => this.item.id)

  override initData(sale: Sale = {}): void {
    this.sale = sale
    this.item = sale.item ?? this.item
    this.max = sale.max || 1
  }

  override initWidget(): void {
    this.part('head', ItemHead).show(this.item)
    this.choose(this.sale.num || 1)
  }

  protected override changed(number: number): void {
    const { price, costId } = this.sale
    this.part('ndReturn', item_count_unit).setData({
      id: costId || 1,
      count: number * (price || 1),
      size: 30,
    })
  }

  didClickSure(): void {
    const { item, number } = this
    if ((stackInBag(item.uid)?.count ?? 0) < number) return
    if (this.asking.ask(Proto_MAP.Bag.MsgSellReq, { type: MAP_BAG, list: someOf(item, number) }))
      this.sold = { id: item.id, count: number }
  }
}
