import { loop } from '#engine'
import { heldOf, refuseWithout } from '../../mgrs/code_base/items'
import { noteYes } from '../../mgrs/code_base/refusal'
import { tell, text } from '../../mgrs/code_base/say'
import { HowMany, howMany } from '../common/how_many'

export const layout = howMany(true)

const MOST = 999
const [LIMIT, NO_AMOUNT, SOLD_OUT] = [1002248, 1002251, 1003146]

interface Sale {
  sureClick(count: number, id: number): void
  id: number
  costId: number
  /** The price of one. */
  baseCostNum: number
  /** `Infinity` without a limit. */
  limitMax: number
  min: number
}

/** Asks how many of a land's item to buy. */
export class secret_buy_pop extends HowMany {
  private sale!: Sale
  private readonly askedAt = loop.time

  override initData({ buyData }: { buyData: Sale }): void {
    this.sale = buyData
  }

  override initWidget(): void {
    const { id, limitMax } = this.sale
    this.tellOf(id, limitMax < Infinity ? `${text(LIMIT)}${limitMax}` : undefined)
    this.button.face.show(limitMax ? 'gold' : 'grey')
    this.button.showPrice(limitMax > 0)
    this.didClickMin()
  }

  protected get least(): number {
    return this.sale.min
  }
  protected get most(): number {
    return Math.min(this.sale.limitMax, MOST)
  }
  protected get price() {
    return { id: this.sale.costId, count: this.sale.baseCostNum }
  }

  didClickMin(): void {
    this.choose(this.least)
  }

  override didClickAdd(): void {
    const { limitMax, costId } = this.sale
    if (!limitMax) return tell(SOLD_OUT)
    if (this.amount >= limitMax) return
    if (this.amount >= this.affordable) refuseWithout(costId)
    this.choose(Math.min(this.amount + 1, this.affordable))
  }

  didClickMax(): void {
    if (this.sale.limitMax) this.choose(this.affordable)
    else tell(SOLD_OUT)
  }

  /** The box may stay empty while the player types, or nobody could replace the first digit. */
  didType(typed: string): void {
    if (typed) this.didEndTyping()
  }

  didEndTyping(): void {
    this.choose(Math.floor(Number(this.field.string)) || 0)
  }

  private get affordable(): number {
    const { costId, baseCostNum } = this.sale
    return baseCostNum ? Math.floor(heldOf(costId) / baseCostNum) : MOST
  }

  protected buy(): void {
    if (!this.field.string) return tell(NO_AMOUNT)
    if (!this.amount) return tell(SOLD_OUT)
    noteYes(this.askedAt)
    this.sale.sureClick(this.amount, this.sale.id)
    this.close()
  }
}
