import { RankRow } from '../../core/kit'

export const layout = RankRow.layout({})

/** A place of the bounty's ranking, with what it earns. */
export class offerBoss_bossRank_item_unit extends RankRow {}
