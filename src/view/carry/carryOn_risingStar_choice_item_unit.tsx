import { GearCell } from '../gear'

export const layout = GearCell.layout({ named: true })

/** An item that could pay for a star. */
export class carryOn_risingStar_choice_item_unit extends GearCell {}
