import { GearCell } from '../gear_cell'

export const layout = GearCell.layout({ named: true })

/** A stone that could go into a better one. */
export class p_rikiishi_itemicon_synthesis_unit extends GearCell {}
