import { RankRow } from '../../../core/kit'

export const layout = RankRow.layout({})

/** A place in the twisted egg's ranking. */
export class superTwistedEgg_rank_unit extends RankRow {}
