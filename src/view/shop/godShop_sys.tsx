import { Pending } from '../../core/component/pending'
import { folder } from '../../core/component/picture_paths'
import { Balance, Btn, Chips, CostBtn, costsOf, Landscape, Purse, spoken, Txt } from '../../core/kit'
import { usesLeft } from '../../mgrs/code_base/counts'
import { watchHeld } from '../../mgrs/code_base/items'
import { tellPrice } from '../../mgrs/code_base/say'
import { type Activity, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { CARD_SHOPS } from './card_shops'
import { godShop_item_unit } from './godShop_item_unit'

const REFRESH = 1002296
const SLOTS = [0, 1, 2, 3]
const slot = (at: number) => <prefab is="godShop_item_unit" name={`slot${at}`} />

export const layout = (
  <node cover>
    <Chips name="shops" top={-14} />
    <Landscape name="land" left={0} right={0} top={68} bottom={96}>
      <Txt name="txtShop" as="viewTitle" dark left={30} top={20} />
      <Txt name="txtLine" as="label" dark left={30} top={68} />
      <Purse name="purse" currency={0} decimals={0} right={26} top={28} />
      <column centerX={0} centerY={-32} gap={0}>
        <row gap={24}>{SLOTS.slice(0, 2).map(slot)}</row>
        <row gap={24}>{SLOTS.slice(2).map(slot)}</row>
      </column>
    </Landscape>
    <Btn text={['预览', 'Preview', '미리보기']} left={0} bottom={0} click="clickOpenYLView" />
    <CostBtn name="btnRefresh" text={REFRESH} width={320} right={0} bottom={0} />
  </node>
)

const PREVIEW_WAY = 187
/** Row of `consume`. */
const REFRESH_PRICE = 17

const cardsOf = (info: Activity.GoodCardShopData[]) =>
  info.map(({ cardList }) => cardList.map(({ cardId }) => cardId).join()).join(';')
const soldIn = (info: Activity.GoodCardShopData[]) =>
  info.flatMap(({ cardList }) => cardList).filter(({ status }) => !status).length

/** Three shops of four creatures each, which a refresh changes. */
export class godShop_sys extends view_base {
  /** A purchase brings the same message, which the store doesn't keep. Who has left hears of the price alone. */
  private readonly refreshing = new Pending(this).untilDiffers(() => [
    cardsOf(this.info),
    !this.isValid && this.isPaid(),
  ])
  /** A refresh may bring the same cards. */
  private isPaid = () => false
  private readonly opening = new Pending(this).shownAt(this.node)
  private readonly shops = this.part('shops', Chips)
  private info: Activity.GoodCardShopData[] = []

  override initWidget(): void {
    this.shops.show(
      CARD_SHOPS.map(({ name }) => name),
      () => this.draw(),
    )
    this.addStateLister(({ info }) => {
      const isSame = cardsOf(info) === cardsOf(this.info)
      if (!isSame || (this.isPaid() && soldIn(info) <= soldIn(this.info))) this.refreshing.end()
      this.tellSpent(info)
      this.info = info
      this.draw()
    }, 'MsgGoodCardShopInfoRsp')
    this.follow(this.drawRefresh)
    this.draw()
    this.nowAndAt(() => this.opening.send(Proto_MAP.Activity.MsgGoodCardShopInfoReq), 'NetReconnected')
  }

  clickUpdate(): void {
    const stock = this.info[this.shops.chosen]
    if (!stock) return
    if (!this.refreshing.ask(Proto_MAP.Activity.MsgGoodCardShopRefreshReq, { shopId: stock.shopId })) return
    const { freeRefreshes } = CARD_SHOPS[this.shops.chosen]!
    const free = usesLeft(freeRefreshes)
    this.isPaid = free ? () => usesLeft(freeRefreshes) < free : watchHeld(costsOf(REFRESH_PRICE)[0]?.id ?? 0)
  }

  clickOpenYLView(): void {
    zqx.CodeBase.openDesignatedUI(PREVIEW_WAY)
  }

  /** What was sold since the last answer: a refused purchase costs nothing. */
  private tellSpent(info: Activity.GoodCardShopData[]): void {
    for (const [at, { currency }] of CARD_SHOPS.entries()) {
      for (const [slot, { cardId, cost, status }] of (info[at]?.cardList ?? []).entries()) {
        const before = this.info[at]?.cardList[slot]
        if (before?.status && before.cardId === cardId && !status) tellPrice({ id: currency, count: cost })
      }
    }
  }

  private draw(): void {
    const index = this.shops.chosen
    const { name, line, currency } = CARD_SHOPS[index]!
    const { shopId = 0, cardList = [] } = this.info[index] ?? {}
    this.write('txtShop', spoken(name))
    this.write('txtLine', spoken(line))
    this.part('land', Landscape).showLand(`${folder('welfare')}bg_sssd_bj${index + 1}`)
    this.part('purse', Balance).showCurrency(currency)
    for (const at of SLOTS) {
      const card = cardList[at]
      this.part(`slot${at}`, godShop_item_unit).show(card && { card, shopId, currency })
    }
    this.drawRefresh()
  }

  private drawRefresh(): void {
    const today = usesLeft(CARD_SHOPS[this.shops.chosen]!.freeRefreshes)
    const button = this.part('btnRefresh', CostBtn)
    button.face.show(today < 1 ? 'blue' : 'gold')
    button.show(today < 1 ? costsOf(REFRESH_PRICE)[0] : undefined, () => this.clickUpdate())
  }
}
