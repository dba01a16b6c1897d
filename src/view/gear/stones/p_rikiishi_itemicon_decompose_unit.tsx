import { GearCell } from '../gear_cell'

export const layout = GearCell.layout({ named: true })

/** A stone that could be ground to dust. */
export class p_rikiishi_itemicon_decompose_unit extends GearCell {}
