import { CreatureCard } from '../../core/kit'

export const layout = CreatureCard.layout({})

/** A creature that could follow the trainer. */
export class follow_bottom_bag_item_unit extends CreatureCard {}
