import { GearCell } from '../gear_cell'

export const layout = GearCell.layout({ named: true })

/** A kind of equipment in the catalogue. */
export class elf_equipment_atlas_item_unit extends GearCell {}
