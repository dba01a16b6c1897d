import { CreatureCard } from '../../core/kit'

export const layout = CreatureCard.layout({})

/** A creature that can still fight in the trial. */
export class zodiac_battle_pop_elves_unit extends CreatureCard {}
