import { union_title_item_unit } from './union_title_item_unit'

export { layout } from './union_title_item_unit'

/** A battle team's tab in the sign-up. */
export class union_tips_title_item_unit extends union_title_item_unit {}
