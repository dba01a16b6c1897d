import { GearCell } from '../gear'

export const layout = GearCell.layout({ named: true })

/** An item that could be fused. */
export class carryOn_fuse_item_unit extends GearCell {}
