import { CreatureCard } from '../../../core/kit'

export const layout = CreatureCard.layout({})

/** A creature that could join a trial team. */
export class brannockTrial_team_model_unit extends CreatureCard {}
