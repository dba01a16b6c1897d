import { CreatureCard } from '../../core/kit'

export const layout = CreatureCard.layout({})

/** A free creature that could assist. */
export class assist_backpack_item_unit extends CreatureCard {}
