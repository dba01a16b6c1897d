import { RankRow } from '../../../core/kit'

export const layout = RankRow.layout({})

/** A trainer below the podium of the underground city. */
export class undergroundCity_rank_unit extends RankRow {}
