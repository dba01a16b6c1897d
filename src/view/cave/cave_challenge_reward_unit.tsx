import { RankRow } from '../../core/kit'

export const layout = RankRow.layout({})

/** What one of the first ten to clear a floor gets. */
export class cave_challenge_reward_unit extends RankRow {}
