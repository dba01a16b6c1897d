import { ChipTab } from '../../core/kit'

export const layout = ChipTab.layout({})

/** A filter of the older panel's bag. */
export class spirit_bag_unit extends ChipTab {}
