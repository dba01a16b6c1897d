import { EditBox, Label } from '#engine'
import { CostBtn, ItemCell, Pop, Rich, Showcase, Stepper, Txt } from '../../core/kit'
import { inColorRow } from '../../mgrs/code_base/colors'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { affords } from '../common/afford'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { colorName } from '../item/item_face'
import { view_base } from '../view_base'

export const layout = (
  <Pop width={576} gap={18} title={['购买道具', 'How many?', '수량 선택']}>
    <Showcase width={496}>
      <ItemCell name="ndItem" />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <Rich name="rtDescribe" as="label" role="note" width={496} align="center" />
    <Stepper
      name="amount"
      less="didClickSub"
      more="didClickAdd"
      typed={{ changed: 'editBoxChanged', ended: 'editBoxEnded' }}
    />
    <Rich name="rtLimit" as="label" hidden />
    <CostBtn name="btnBuy" text={['购买', 'Buy', '구매']} kind="gold" as="wide" />
  </Pop>
)

const MOST = 9999
const LIMIT = 1004042
const [NONE_LEFT_COLOR, SOME_LEFT_COLOR] = [5, 9]

export interface DrawItemOffer {
  id: number
  /** Of one. */
  cost: { id: number; count: number | string }
  /** Buys so many; without it they are hammers for the golden egg. */
  click?: ((amount: number) => void) | undefined
  /** Purchases in the period; none or 0 for no limit. */
  limitCount?: number | undefined
  /** How many of them are left, if that is known yet. */
  curCount?: number | undefined
}

/** Asks how many the player wants to buy of what a draw is paid with. */
export class hitGoldEgg_buyItem_pop extends view_base {
  private readonly field = this.part('amount', EditBox)
  private offer: DrawItemOffer = { id: 0, cost: { id: 0, count: 0 } }
  private amount = 1

  override initData(offer: DrawItemOffer): void {
    this.offer = offer
  }

  override initWidget(): void {
    const { id, limitCount, curCount } = this.offer
    const item = Config('item')?.[id]
    this.part('ndItem', common_itemicon_unit).setData({ id, btnBool: true })
    this.write('txtName', itemName(id))
    colorName(this.part('txtName', Label), item?.quality)
    this.write('rtDescribe', item && zqx.CodeBase.getConfigRealStr(item, 'describe'))
    if (limitCount && curCount !== undefined) {
      const color = curCount > 0 ? SOME_LEFT_COLOR : NONE_LEFT_COLOR
      this.shown('rtLimit', true)
      this.write('rtLimit', inColorRow(color, text(LIMIT, curCount, limitCount)))
    }
    this.choose(1)
  }

  private get most(): number {
    const { limitCount, curCount = Infinity } = this.offer
    return limitCount ? curCount : MOST
  }

  private get price() {
    const { id, count } = this.offer.cost
    return { id, count: Number(count) * this.amount }
  }

  private choose(amount: number): void {
    this.count(amount)
    this.field.string = String(this.amount)
  }

  private count(amount: number): void {
    const buy = () => this.didClickSure()
    this.amount = Math.max(1, Math.min(amount, this.most))
    this.part('btnBuy', CostBtn).show(this.price, buy, buy)
  }

  didClickAdd(): void {
    this.choose(this.amount + 1)
  }

  didClickSub(): void {
    this.choose(this.amount - 1)
  }

  editBoxChanged(typed: string): void {
    if (/^([1-9]\d*)?$/.test(typed)) this.choose(Number(typed))
    else this.count(1)
  }

  editBoxEnded(): void {
    this.choose(this.amount)
  }

  didClickSure(): void {
    const { click, limitCount, curCount = Infinity } = this.offer
    if (!affords(this.price)) return
    if (click) click(this.amount)
    else zqx.Net.request(Proto_MAP.Activity.MsgBuyGoldenHarmmerReq, { count: this.amount })
    // With nothing left the caller says so, over the window.
    if (!limitCount || curCount > 0) this.close()
  }
}
