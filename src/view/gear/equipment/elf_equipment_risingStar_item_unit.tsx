import { CostCell, type CostEntry } from '../../../core/kit'
import { openItem } from '../../common/open_ways'

export const layout = CostCell.layout({})

/** A material that a star costs. */
export class elf_equipment_risingStar_item_unit extends CostCell {
  initData(_index: number, { cost }: CostEntry): void {
    this.show(cost, ({ id }) => openItem({ id }))
  }
}
