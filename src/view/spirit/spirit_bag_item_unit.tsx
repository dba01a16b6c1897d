import { CreatureCard } from '../../core/kit'

export const layout = CreatureCard.layout({})

/** A creature in the older panel's bag. */
export class spirit_bag_item_unit extends CreatureCard {}
