import { RankRow } from '../../core/kit'

export const layout = RankRow.layout({})

/** A place in a boss's ranking of damage. */
export class bossBattle_item_unit extends RankRow {}
