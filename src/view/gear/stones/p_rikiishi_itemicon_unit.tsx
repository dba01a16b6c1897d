import { GearCell } from '../gear_cell'

export const layout = GearCell.layout({})

/** A socket for a power stone. */
export class p_rikiishi_itemicon_unit extends GearCell {}
