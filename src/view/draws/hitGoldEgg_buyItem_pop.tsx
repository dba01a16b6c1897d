import { inColorRow } from '../../mgrs/code_base/colors'
import { inStock, remaining } from '../../mgrs/code_base/limits'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { affords } from '../common/afford'
import { HowMany, howMany } from '../common/how_many'

export const layout = howMany()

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
export class hitGoldEgg_buyItem_pop extends HowMany {
  protected readonly least = 1
  private offer: DrawItemOffer = { id: 0, cost: { id: 0, count: 0 } }

  override initData(offer: DrawItemOffer): void {
    this.offer = offer
  }

  override initWidget(): void {
    const { id, limitCount = 0 } = this.offer
    const { left } = this
    const color = left ? SOME_LEFT_COLOR : NONE_LEFT_COLOR
    this.tellOf(id, left < Infinity ? inColorRow(color, text(LIMIT, left, limitCount)) : undefined)
    this.choose(1)
  }

  private get left(): number {
    const { limitCount, curCount } = this.offer
    return inStock(limitCount) < Infinity ? remaining(curCount) : Infinity
  }

  protected get most(): number {
    return inStock(this.offer.limitCount) < Infinity ? this.left : MOST
  }

  protected get price() {
    const { id, count } = this.offer.cost
    return { id, count: Number(count) }
  }

  didType(typed: string): void {
    if (/^([1-9]\d*)?$/.test(typed)) this.choose(Number(typed))
    else this.count(1)
  }

  didEndTyping(): void {
    this.choose(this.amount)
  }

  protected buy(): void {
    const { click } = this.offer
    const { id, count } = this.price
    // With nothing left, more diamonds wouldn't help.
    if (this.left && !affords({ id, count: count * this.amount })) return
    if (click) click(this.amount)
    else zqx.Net.request(Proto_MAP.Activity.MsgBuyGoldenHarmmerReq, { count: this.amount })
    // With nothing left the caller says so, over the window.
    if (this.left) this.close()
  }
}
