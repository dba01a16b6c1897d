import { GearCell } from '../gear_cell'

export const layout = GearCell.layout({ named: true })

/** A free stone in the bag. */
export class p_rikiishi_itemicon_bag_unit extends GearCell {}
