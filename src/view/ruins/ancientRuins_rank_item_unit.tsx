import { RankRow } from '../../core/kit'

export const layout = RankRow.layout({})

/** A trainer's best result in the ruins. */
export class ancientRuins_rank_item_unit extends RankRow {}
