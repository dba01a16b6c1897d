import { GearCell } from '../gear_cell'

export const layout = GearCell.layout({ named: true })

/** A piece that is about to be decomposed. */
export class elf_equipment_itemicon_decompose_unit extends GearCell {}
