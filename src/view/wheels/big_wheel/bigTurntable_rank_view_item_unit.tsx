import { type RankPlace, RankRow } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'

export const layout = RankRow.layout({})

const PLACE = 1002257
const MEDALS = 3

/** A place of the big wheel's ranking; the first three are also named. */
export class bigTurntable_rank_view_item_unit extends RankRow {
  override initData(index: number, entry: RankPlace): void {
    super.initData(index, index < MEDALS ? { ...entry, note: `· ${text(PLACE, index + 1)}` } : entry)
  }
}
