import { CostCell, type CostEntry } from '../../../core/kit'
import { zqx } from '../../../zqx'

export const layout = CostCell.layout({})

const ITEM_WAY = 9

/** A material that a star costs. */
export class elf_equipment_risingStar_item_unit extends CostCell {
  initData(_index: number, { cost }: CostEntry): void {
    this.show(cost, ({ id }) => zqx.CodeBase.openDesignatedUI(ITEM_WAY, { item: { id } }))
  }
}
