import { CostCell } from '../../../core/kit'
import type { NeededItem } from '../steps/elves_system_upgradeStar_unit'

export const layout = CostCell.layout({})

/** An item that a giant level needs. */
export class elves_system_evolution_hugeChange_unit extends CostCell {
  initData(_index: number, { id, count, click }: NeededItem): void {
    this.show({ id, count }, click)
  }
}
