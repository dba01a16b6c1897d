import { RankRow } from '../../core/kit'

export const layout = RankRow.layout({})

/** A place in the flop gift's ranking. */
export class limitActivities_flopGetGift_rank_unit extends RankRow {}
