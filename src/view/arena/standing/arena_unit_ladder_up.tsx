import type { ZuvoArena } from '../../../protocol'
import { Opponents, OpponentsLayout } from './opponents'

export const layout = <OpponentsLayout cell="arena_role_unit" />

/** Three trainers of the ladder. */
export class arena_unit_ladder_up extends Opponents<ZuvoArena.LadderOpponent> {}
