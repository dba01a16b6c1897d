import { GearCell } from '../gear'

export const layout = GearCell.layout({})

/** A golden slot to choose. */
export class carryOn_details_JS_item_unit extends GearCell {}
