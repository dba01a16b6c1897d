import { EditBox } from '#engine'
import { Pending } from '../../core/component/pending'
import { CostBtn, Pop, Stepper, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { tell, text } from '../../mgrs/code_base/say'
import { allowed, isLongLimit } from '../../mgrs/code_base/stock'
import type { Sent } from '../../mgrs/requests'
import { type Mall, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import type { MallRow } from '../../tables/rows/mall'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { itemOf } from './goods'
import { GoodsDetail } from './goods_detail'
import { type BuyEntry, totalPrice } from './prices'
import { SERVER_MANAGED } from './shelf'

export const layout = (
  <Pop width={576} gap={18} title={['购买商品', 'How many?', '수량 선택']}>
    <GoodsDetail name="detail" width={488} height={116} />
    <Stepper
      name="quantity"
      less="clickDelFunc"
      more="clickAddFunc"
      typed={{ changed: 'editBoxChanged', ended: 'editBoxEnded' }}
    />
    <Txt name="txtLimit" as="label" role="note" hidden />
    <CostBtn name="btnBuy" text={['购买', 'Buy', '구매']} kind="gold" as="wide" hidden />
  </Pop>
)

const MOST = 9999
const INVALID = -1
const BY_SEX = [7, 8]
const MAP_BAG = 2
/** It needs no room in the bag. */
const PARK_TICKET = 8082

const LIMIT = 1002248
const NOT_ON_SALE = 1002282
const NO_QUANTITY = 1002251
const OTHER_SEX = 1002444
const [NONE_LEFT, NONE_LEFT_TODAY] = [1002250, 1002443]
const BAG_FULL = 1001518

function fitsInBag(id: number): boolean {
  if (id === PARK_TICKET || Config('item')?.[id]?.type !== 'PROP') return true
  const bag = zqx.DataMgr.getDataInst('Bag')
  return bag.getItemList(MAP_BAG).some((each) => each.id === id) || bag.freeCells() > 0
}

const releaseShop = () => zqx.NewStore.triggerDesignListener('bigShop_tips_update', false)

/** Buys one goods of the table `mall`, as many times as the player chooses. */
export class bigShop_t_pop extends view_base {
  /** A lost answer may have been a purchase, which would have closed it. */
  private readonly buying = new Pending(this, (how) => how === 'reconnected' && this.close())
  private hasAsked = false
  private readonly opening = new Pending(this).shownAt(this.part('quantity'))
  private readonly field = this.part('quantity', EditBox)
  private row: MallRow | undefined
  private entry: BuyEntry | undefined
  /** The server has answered for the goods. */
  private onSale = false
  private quantity = 1
  /** The field is empty or begins with 0, so the price that is shown is not its own. */
  private halfTyped = false

  override initData({ rewId }: { rewId: number }): void {
    this.row = Config('mall')?.[rewId]
    if (this.row) return
    console.error(`bigShop_t_pop: the table mall has no goods ${rewId}`)
    releaseShop()
    this.close()
  }

  override initWidget(): void {
    this.addStateLister(({ shop }) => this.hear(shop), 'MsgMallBuyInfoRsp')
    this.addStateLister(() => {
      // It may answer another window's purchase, or this one's after it was given up.
      if (!this.hasAsked || this.buying.waiting) return
      this.ask()
      this.close()
    }, 'MsgBuyMallItemRsp')
    this.part('detail', GoodsDetail).show(this.row)
    this.opening.guard(this.ask())
  }

  override cleanUp(): void {
    super.cleanUp()
    releaseShop()
  }

  private ask(): Sent | undefined {
    return this.row && zqx.Net.request(Proto_MAP.Mall.MsgMallBuyInfoReq, { type: this.row.type })
  }

  private hear(shop: Mall.ShopData | undefined): void {
    const { row } = this
    if (!row || shop?.type !== row.type) return
    if (!shop.list.length && SERVER_MANAGED.includes(row.type)) return
    this.entry = shop.list.find(({ id }) => id === row.id)
    if (shop.list.length && !this.entry) {
      tell(NOT_ON_SALE)
      return this.close()
    }
    this.onSale = true
    this.part('detail', GoodsDetail).show(row, this.entry)
    const isLimited = !!this.entry && allowed(this.entry) < Infinity
    this.write('txtLimit', `${text(LIMIT)}${this.most}`)
    this.shown('txtLimit', isLimited)
    this.shown('btnBuy', true)
    this.choose(1)
  }

  // The quantity

  private get most(): number {
    return Math.min(this.entry ? allowed(this.entry) : MOST, MOST)
  }

  private choose(quantity: number): void {
    this.field.string = String(quantity)
    this.count(quantity)
  }

  private count(quantity: number): void {
    const buy = () => this.clickBuyFunc()
    this.quantity = quantity
    this.halfTyped = false
    this.part('btnBuy', CostBtn).show(this.priceOf(quantity || 1), buy, buy)
  }

  private priceOf(quantity: number) {
    const { row, entry } = this
    return { id: row?.costtype ?? 0, count: row ? totalPrice(row, entry, quantity) : 0 }
  }

  clickAddFunc(): void {
    if (this.onSale && this.quantity !== INVALID) this.choose(Math.min(this.quantity + 1, this.most))
  }

  clickDelFunc(): void {
    if (this.onSale && this.quantity > 1) this.choose(this.quantity - 1)
  }

  editBoxChanged(typed: string): void {
    if (!this.onSale) return
    const quantity = /^\d*$/.test(typed) ? Number(typed) : INVALID
    if (quantity > this.most) return this.choose(this.most)
    if (/^[1-9]\d*$/.test(typed)) return this.count(quantity)
    this.quantity = quantity
    this.halfTyped = true
  }

  editBoxEnded(): void {
    if (this.onSale && !/^[1-9]\d*$/.test(this.field.string)) this.choose(1)
  }

  // The purchase

  clickBuyFunc(): void {
    const { row, entry } = this
    if (!row || !this.onSale || this.buying.waiting) return
    if (this.halfTyped) return tell(NO_QUANTITY)
    if (BY_SEX.includes(row.type) && row.sexlimit && row.sexlimit !== roleData().sex) {
      tell(OTHER_SEX)
      return this.close()
    }
    if (entry && !this.most) return tell(isLongLimit(entry) ? NONE_LEFT : NONE_LEFT_TODAY)
    const count = Math.min(this.quantity, this.most)
    if (!zqx.CodeBase.itemEnough({ ...this.priceOf(count), showpop: true }, undefined, false))
      return this.close()
    if (!fitsInBag(itemOf(row, entry)?.id ?? 0)) return tell(BAG_FULL)
    releaseShop()
    const [actId] = row.activity ?? []
    this.hasAsked = this.buying.ask(Proto_MAP.Mall.MsgBuyMallItemReq, { id: row.itemModelId, count, actId })
  }
}
