import { RankRow } from '../../../core/kit'

export const layout = RankRow.layout({})

/** What a place, or a share of all places, earns at the season's end. */
export class undergroundCity_rankReward_unit extends RankRow {}
