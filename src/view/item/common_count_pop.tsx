import { Pending } from '../../core/component/pending'
import { Btn, Pop, Stepper, Txt } from '../../core/kit'
import { priceAfter } from '../../mgrs/code_base/counts'
import { heldOf, itemName } from '../../mgrs/code_base/items'
import { remaining } from '../../mgrs/code_base/limits'
import { roleField } from '../../mgrs/code_base/role'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { CountChoice } from './count_choice'

export const layout = (
  <Pop title={['购买次数', 'Buy more', '횟수 구매']} width={576}>
    <Txt name="txtTop" width={496} align="center" />
    <Stepper name="txtNum" less="clickLessOne" more="clickAddOne" />
    <Txt name="txtCost" as="label" />
    <row gap={24}>
      <Btn
        name="ndOneBuy"
        text={['全部购买', 'Buy all', '모두 구매']}
        width={232}
        click="clickAllBuy"
        hidden
      />
      <Btn text={['购买', 'Buy', '구매']} kind="gold" pays width={232} click="clickSure" />
    </row>
  </Pop>
)

const MORE_TODAY = 1001247
const COSTS = 1001105
const BOUGHT = 1001452
const NOT_POSSIBLE = 1002236
const TOO_MANY = 1001246
const NOT_ENOUGH = 1001126

/** What a purchase is paid with: an item, or uses of another count group. */
const ITEM = 1
const COUNT = 2

/** Ways to find how many there may be, besides what the group allows a day. */
const BY_USES = 3
const BY_NUMBER = 5

export interface CountPurchase {
  /** The count group that is bought. */
  id?: number
  /** Without `id`: the role's field that says how many there may be. */
  countName?: string
  /** How the most is found: 1 and 2 by what the group allows a day, 3 by its uses, 5 by `maxNum`. */
  type?: number
  maxNum?: number
  costType?: number
  costId?: number
  cost?: number
  /** The price of each purchase of the day. */
  costArr?: readonly number[]
  /** Purchases that were made today. */
  buyNum?: number
  /** Says how many there may be. */
  topDesId?: number
  oneBuy?: boolean
  /** Takes the purchase over. */
  sureClick?: (count: number) => void
}

/** Sells more uses of something that is limited by the day. */
export class common_count_pop extends CountChoice {
  private readonly buying = new Pending(this)
  private purchase: CountPurchase = {}
  /** The day's purchases when the pop-up opened, and those that it knows of. */
  private boughtBefore = 0
  private boughtSoFar = 0

  override initData(purchase: CountPurchase = {}): void {
    this.purchase = purchase
  }

  setData(purchase: CountPurchase): void {
    this.purchase = purchase
    this.boughtBefore = this.boughtSoFar = this.boughtToday()
    this.showMost()
    this.shown('ndOneBuy', !!purchase.oneBuy && this.max < Infinity)
    this.choose(1)
  }

  override initWidget(): void {
    this.addStateLister(({ data }) => this.counted(data?.type), 'MsgCountUpdate')
    this.addStateLister(() => this.close(), 'MsgUpdataBossCountRsp')
    this.setData(this.purchase)
  }

  /** Uses also come back by themselves, and at midnight. The first purchase of a new day may be the first to tell of it. */
  private counted(group?: number): void {
    if (group === this.purchase.id) {
      const bought = this.boughtToday()
      if (bought && bought !== this.boughtSoFar) tell(BOUGHT)
      this.boughtSoFar = bought
    }
    this.showMost()
    this.changed()
  }

  private boughtToday(): number {
    const { id } = this.purchase
    return (id && zqx.CodeBase.getOneTypeCount(id)?.buy) || 0
  }

  private showMost(): void {
    const { id, topDesId = MORE_TODAY } = this.purchase
    this.max = Math.max(0, this.most() || 0)
    const silent = this.max === Infinity || (id && !Config('globalcount')?.[id]?.countshow)
    this.shown('txtTop', !silent)
    this.write('txtTop', silent ? '' : text(topDesId, this.max))
  }

  private most(): number {
    const { id, countName = '', type, maxNum = 0 } = this.purchase
    if (!id) return Number(roleField(countName))
    const { buy = 0, today = 0 } = zqx.CodeBase.getOneTypeCount(id) ?? {}
    if (type === BY_USES) return today
    if (type === BY_NUMBER) return maxNum
    return remaining(Config('globalcount')?.[id]?.costCount ?? 0, buy)
  }

  protected override changed(): void {
    this.write('txtCost', text(COSTS, `${this.costName()} x${this.price()}`))
  }

  private costName(): string {
    const { costType = ITEM, costId = 1 } = this.purchase
    if (costType === ITEM) return itemName(costId)
    const group = Config('globalcount')?.[costId]
    return group ? zqx.CodeBase.getConfigRealStr(group, 'show') : ''
  }

  private price(): number {
    const { cost = 0, costArr, buyNum = 0 } = this.purchase
    const { number } = this
    if (!costArr) return cost * number || 0
    const first = Math.max(0, buyNum + this.boughtToday() - this.boughtBefore)
    const prices = Array.from({ length: number }, (_, more) => priceAfter(costArr, first + more) ?? 0)
    return prices.reduce((sum, price) => sum + price, 0)
  }

  clickSure(): void {
    if (this.check() && this.buy(this.number) && this.purchase.costType === COUNT) this.close()
  }

  /** Tells the player why the chosen number can't be bought. */
  private check(): boolean {
    if (this.purchase.costType === COUNT) return this.hasUses()
    const refusal = this.refusal()
    if (refusal) tell(refusal)
    return !refusal
  }

  private refusal(): string | undefined {
    if (!this.max) return text(NOT_POSSIBLE)
    if (this.number > this.max) return text(TOO_MANY)
    const held = heldOf(this.purchase.costId ?? 1)
    return this.price() > held ? text(NOT_ENOUGH, this.costName()) : undefined
  }

  private hasUses(): boolean {
    const { costId = 1 } = this.purchase
    return zqx.CodeBase.boolCountTimeEnough({ id: costId, count: this.number }, 0, true)
  }

  /** False when an earlier purchase still waits. */
  private buy(count: number): boolean {
    const { id, sureClick } = this.purchase
    if (!sureClick) return !id || this.buying.ask(Proto_MAP.Count.MsgCountBuyReq, { groupId: id, count })
    sureClick(count)
    return true
  }

  /** The server checks its own price; nobody would check that of a purchase that is taken over. */
  clickAllBuy(): void {
    if (!this.max) return tell(NOT_POSSIBLE)
    this.choose(this.max)
    if (this.purchase.sureClick && !this.check()) return
    if (this.buy(this.max)) this.close()
  }
}
