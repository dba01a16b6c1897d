import { Btn, Cost, Pop, Stepper, Txt } from '../../core/kit'
import { heldOf, itemName, refuseWithout } from '../../mgrs/code_base/items'
import { spoken, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { item_sell_pop, MAP_BAG, type Sale } from './item_sell_pop'
import { entryFor, ItemHead } from './shown_item'

export const layout = (
  <Pop width={576} title={['合成', 'Craft', '제작']}>
    <ItemHead name="head" width={496} />
    <Txt name="txtLimit" as="label" role="note" width={496} align="center" />
    <Stepper name="txtNum" less="clickLessOne" more="clickAddOne" most="clickMax" />
    <Cost name="pieces" held />
    <Btn name="btnCraft" text={['合成', 'Craft', '제작']} kind="gold" click="didClickSure" />
  </Pop>
)

const PIECES = 3
const YOU_HAVE = 1001090
/** After a change of the bag the limit counts products, no longer pieces. */
const AT_MOST = ['最多合成：', 'Craft up to ', '최대 제작: '] as const

/** Puts pieces together; the number is that of the products. */
export class item_fuse_pop extends item_sell_pop {
  override initData({ item = { id: 0 }, ...data }: Sale & { isBag?: boolean } = {}): void {
    const entry = entryFor(item)
    super.initData({ ...data, item: entry, max: data.max ?? (entry.uid ? Number(entry.count) : 1) })
  }

  override initWidget(): void {
    super.initWidget()
    this.write('txtLimit', `${text(YOU_HAVE)}${itemName(this.item.id)}:${this.max}`)
    this.shown('txtLimit', !!this.item.uid)
    this.addStateLister(() => {
      this.max = this.products
      this.write('txtLimit', spoken(AT_MOST) + this.max)
      this.choose(Math.min(this.number, this.max))
    }, 'MsgMapBagItemDataUpdate')
  }

  /** Pieces for one product. */
  private get need(): number {
    return Config('item')?.[this.item.id]?.effectvalue?.[0] || 1
  }

  private get products(): number {
    return Math.floor(heldOf(this.item.id) / this.need) || 1
  }

  protected override changed(number: number): void {
    this.part('pieces', Cost).show({ id: this.item.id, count: number * this.need })
  }

  override clickMax(): void {
    this.choose(this.products)
  }

  override didClickSure(): void {
    const { id, uid } = this.item
    const count = this.number
    const type = Config('item')?.[id]?.effecttype === 'CHIP' ? PIECES : MAP_BAG
    if (uid && count * this.need <= heldOf(id))
      this.asking.ask(Proto_MAP.Bag.MsgComposeReq, { type, formulaId: id, uidList: [uid], count })
    else {
      refuseWithout(id)
      this.close()
    }
  }
}
