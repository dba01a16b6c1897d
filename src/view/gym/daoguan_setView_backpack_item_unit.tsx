import { CreatureCard } from '../../core/kit'

export const layout = CreatureCard.layout({})

/** A creature that could join the gym team. */
export class daoguan_setView_backpack_item_unit extends CreatureCard {}
