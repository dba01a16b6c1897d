import { RankRow } from '../../../core/kit'

export const layout = RankRow.layout({ click: 'didClickRoleInfo' })

/** A place in the golden egg's ranking. */
export class hitGoldEgg_rank_unit extends RankRow {
  didClickRoleInfo(): void {
    this.tap()
  }
}
