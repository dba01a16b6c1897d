import { type RankPlace, RankRow } from '../../../core/kit'

export const layout = RankRow.layout({ height: 84 })

/** A place in the fight against the guardian; the server sends no heads. */
export class guildGuardian_boss_unit extends RankRow {
  override initData(index: number, place: RankPlace): void {
    super.initData(index, { ...place, faceless: true })
  }
}
