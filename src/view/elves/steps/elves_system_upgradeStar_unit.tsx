import { type Amount, CostCell } from '../../../core/kit'
import { isExchanged, openMaterial } from './step_cost'

export const layout = CostCell.layout({})

export interface NeededItem extends Amount {
  /** Hears a tap in place of the item's own view. */
  click?: () => void
}

/** An item that a step needs; a tap leads to its exchange, where it has one. */
export class elves_system_upgradeStar_unit extends CostCell {
  initData(_index: number, { id, count, click }: NeededItem): void {
    this.show({ id, count }, isExchanged(id) ? () => openMaterial({ id, count }) : click)
  }
}
