import { ChipTab } from '../../../core/kit'

export const layout = ChipTab.layout({})

/** A battle team that could fight on the ladder. */
export class arena_team_unit extends ChipTab {}
