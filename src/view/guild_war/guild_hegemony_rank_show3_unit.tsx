import { RankRow } from '../../core/kit'

export const layout = RankRow.layout({ height: 120 })

/** What some places of the season earn. */
export class guild_hegemony_rank_show3_unit extends RankRow {}
