import { GearCell } from '../gear_cell'

export const layout = GearCell.layout({ width: 120, height: 120 })

/** A piece that could be fused into another. */
export class elf_equipment_itemicon_fuse_unit extends GearCell {}
