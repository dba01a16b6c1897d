import { type RankPlace, RankRow } from '../../../core/kit'

export const layout = RankRow.layout({ height: 96 })

/** A place in a ranking of the guild race, or what it earns. Guilds have no faces. */
export class guild_match_ranking_unit extends RankRow {
  override initData(index: number, place: RankPlace): void {
    super.initData(index, { ...place, faceless: !place.who?.roleId })
  }
}
