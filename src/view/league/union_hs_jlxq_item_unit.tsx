import { RankRow } from '../../core/kit'

export const layout = RankRow.layout({})

/** A placing in the league, and what it earns. */
export class union_hs_jlxq_item_unit extends RankRow {}
