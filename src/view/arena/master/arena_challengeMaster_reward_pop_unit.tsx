import { RankRow } from '../../../core/kit'

export const layout = RankRow.layout({ width: 552 })

/** What a place in a series earns. */
export class arena_challengeMaster_reward_pop_unit extends RankRow {}
