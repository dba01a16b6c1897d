import { CreatureCell } from '../../../core/kit'

export const layout = CreatureCell.layout({ size: 72 })

/** A slot of a team in the preview of a match. */
export class brannockTrial_fight_team_elves_unit extends CreatureCell {}
