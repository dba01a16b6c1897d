/*
 * Draws a window that asks for an amount, and keeps that amount within bounds and in step with the
 * total on the buy button. A subclass supplies the bounds, the price of one and the purchase
 * itself. The step buttons go through `choose`, which settles the amount with `count` and then
 * writes it back into the box.
 */
import { EditBox, Label, type NodeRecord } from '#engine'
import { CostBtn, ItemCell, Pop, Rich, Showcase, Stepper, Txt } from '../../core/kit'
import type { Amount } from '../../core/kit/goods'
import { itemName } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { colorName } from '../item/item_face'
import { view_base } from '../view_base'

/** The window that asks how many of something the player buys; with `ends` it has buttons for the least and the most. */
export const howMany = (ends = false): NodeRecord => (
  <Pop width={576} gap={16} title={['购买道具', 'How many?', '수량 선택']}>
    <Showcase width={496}>
      <ItemCell name="item" />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <Rich name="rtAbout" as="label" role="note" width={496} align="center" />
    <Stepper
      name="amount"
      less="didClickLess"
      more="didClickAdd"
      typed={{ changed: 'didType', ended: 'didEndTyping' }}
      {...(ends && { least: 'didClickMin', most: 'didClickMax' })}
    />
    <Rich name="rtLimit" as="label" role="note" hidden />
    <CostBtn name="btnBuy" text={['购买', 'Buy', '구매']} kind="gold" as="wide" />
  </Pop>
)

export abstract class HowMany extends view_base {
  protected readonly field = this.part('amount', EditBox)
  protected readonly button = this.part('btnBuy', CostBtn)
  protected amount = 1

  /**
   * Both bounds are read anew at each count, so a changed bound takes effect with the next one.
   */
  protected abstract readonly least: number
  protected abstract readonly most: number
  /** Of one. */
  protected abstract readonly price: Amount
  protected abstract buy(): void

  /**
   * Without a limit its line is hidden. An id with no row in the item table still gets its cell
   * and name written, but no description.
   */
  protected tellOf(id: number, limit: string | undefined): void {
    const row = Config('item')?.[id]
    this.part('item', common_itemicon_unit).setData({ id, btnBool: true })
    this.write('txtName', itemName(id))
    colorName(this.part('txtName', Label), row?.quality)
    this.write('rtAbout', row && zqx.CodeBase.getConfigRealStr(row, 'describe'))
    this.shown('rtLimit', limit !== undefined)
    this.write('rtLimit', limit)
  }

  /**
   * Writes the settled amount, not the one asked for: 12 with a most of 10 puts 10 in the box.
   */
  protected choose(amount: number): void {
    this.count(amount)
    this.field.string = String(this.amount)
  }

  /** Leaves the box to the player's typing. */
  protected count(amount: number): void {
    const buy = () => this.buy()
    const { id, count } = this.price
    // The least wins if the bounds cross: least 1 and most 0 give 1.
    this.amount = Math.max(this.least, Math.min(amount, this.most))
    // The price is for one, so 3 at 20 each show 60.
    this.button.show({ id, count: count * this.amount }, buy, buy)
  }

  didClickLess(): void {
    this.choose(this.amount - 1)
  }
  didClickAdd(): void {
    this.choose(this.amount + 1)
  }
}
