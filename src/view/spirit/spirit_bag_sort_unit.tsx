import { ChipTab } from '../../core/kit'

export const layout = ChipTab.layout({})

/** An order of the older panel's bag. */
export class spirit_bag_sort_unit extends ChipTab {}
