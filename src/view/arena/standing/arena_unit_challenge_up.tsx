import type { ZuvoArena } from '../../../protocol'
import { Opponents, OpponentsLayout } from './opponents'

export const layout = <OpponentsLayout cell="arena_challenge_elves_unit" />

/** Three creatures of the single duel. */
export class arena_unit_challenge_up extends Opponents<ZuvoArena.SingleOpponent> {}
