import { RankRow } from '../../core/kit'

export const layout = RankRow.layout({})

/** A trainer below the podium of a ranking list. */
export class rank_list_unit extends RankRow {}
