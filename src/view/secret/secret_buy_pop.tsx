import { EditBox, Label } from '#engine'
import { CostBtn, heldOf, ItemCell, Pop, Rich, Showcase, Stepper, Txt } from '../../core/kit'
import { refuseWithout } from '../../mgrs/code_base/items'
import { tell, text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'

export const layout = (
  <Pop width={576} gap={14} title={['购买道具', 'Stock up', '아이템 구매']}>
    <Showcase width={496}>
      <ItemCell name="item" />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <Rich name="rtAbout" as="label" role="note" width={496} align="center" />
    <Stepper
      name="amount"
      least="didClickMin"
      less="didClickLess"
      more="didClickAdd"
      most="didClickMax"
      typed={{ changed: 'didType', ended: 'didEndTyping' }}
    />
    <Txt name="txtLimit" as="label" role="note" />
    <CostBtn name="btnBuy" text={['购买', 'Buy', '구매']} kind="gold" as="wide" />
  </Pop>
)

const MOST = 999
const [LIMIT, NO_AMOUNT, SOLD_OUT] = [1002248, 1002251, 1003146]

interface Sale {
  sureClick(count: number, id: number): void
  id: number
  costId: number
  /** The price of one. */
  baseCostNum: number
  limitMax: number
  min: number
}

/** Asks how many of a land's item to buy. */
export class secret_buy_pop extends view_base {
  private readonly field = this.part('amount', EditBox)
  private readonly button = this.part('btnBuy', CostBtn)
  private sale!: Sale
  private amount = 0

  override initData({ buyData }: { buyData: Sale }): void {
    this.sale = buyData
  }

  override initWidget(): void {
    const { id, limitMax } = this.sale
    const row = Config('item')?.[id]
    this.part('item', common_itemicon_unit).setData({ id, btnBool: true })
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), { id })
    this.write('rtAbout', row && zqx.CodeBase.getConfigRealStr(row, 'describe'))
    this.write('txtLimit', `${text(LIMIT)}${limitMax}`)
    this.button.face.show(limitMax ? 'gold' : 'grey')
    this.button.showPrice(limitMax > 0)
    this.didClickMin()
  }

  didClickMin(): void {
    this.choose(this.sale.min)
  }

  didClickLess(): void {
    this.choose(this.amount - 1)
  }

  didClickAdd(): void {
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

  private choose(wanted: number): void {
    const { min, limitMax, costId, baseCostNum } = this.sale
    const buy = () => this.buy()
    this.amount = Math.max(min, Math.min(wanted, limitMax, MOST))
    this.field.string = String(this.amount)
    this.button.show({ id: costId, count: baseCostNum * this.amount }, buy, buy)
  }

  private buy(): void {
    if (!this.field.string) return tell(NO_AMOUNT)
    if (!this.amount) return tell(SOLD_OUT)
    this.sale.sureClick(this.amount, this.sale.id)
    this.close()
  }
}
