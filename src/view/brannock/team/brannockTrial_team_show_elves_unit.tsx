import { CreatureCell } from '../../../core/kit'

export const layout = CreatureCell.layout({ size: 100 })

/** A slot of a trial team. */
export class brannockTrial_team_show_elves_unit extends CreatureCell {}
