import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { Balance, Purse } from '../../core/kit'
import { zqx } from '../../zqx'

export const layout = (
  <node width={184} height={44}>
    <Purse name="ndPurse" x={6} currency={0} decimals={0} click="didClickBuyFunc" />
  </node>
)

const ITEM_WAY = 9

export interface CurrencyRow {
  id: number
  /** The way to more of it. */
  buyId?: number
  /** Without `buyId`, a tap shows the item. */
  itemOpen?: boolean
}

/** How much the player has of one currency or item. */
export class common_universal_currency_unit extends BaseComponent implements ListCell {
  private row: CurrencyRow | undefined

  initData(_index: number, row: CurrencyRow): void {
    this.row = row
    this.part('ndPurse', Balance).showCurrency(row.id)
  }

  didClickBuyFunc(): void {
    const { id, buyId, itemOpen } = this.row ?? {}
    const { openDesignatedUI } = zqx.CodeBase
    if (buyId) openDesignatedUI(buyId)
    else if (itemOpen) openDesignatedUI(ITEM_WAY, { item: { id, count: 0 }, isBag: true })
  }
}
