import { GearCell } from '../gear'

export const layout = GearCell.layout({ named: true })

/** A kind of carried item in the catalogue. */
export class carryOn_YL_item_unit extends GearCell {}
