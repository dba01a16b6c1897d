import { type Amount, CostCell } from '../../../core/kit'
import { configList } from '../../../tables/config_value'
import { zqx } from '../../../zqx'

export const layout = CostCell.layout({})

/** The items that can be had by exchange. */
const EXCHANGED = 10335

export interface NeededItem extends Amount {
  /** Hears a tap in place of the item's own view. */
  click?: () => void
}

/** An item that a step needs; a tap leads to its exchange, where it has one. */
export class elves_system_upgradeStar_unit extends CostCell {
  initData(_index: number, { id, count, click }: NeededItem): void {
    const exchange = () => zqx.ViewMgr.showUI('common_exchange_pop', null, 0, { id, count })
    this.show({ id, count }, configList(EXCHANGED).includes(`${id}`) ? exchange : click)
  }
}
