import { RankRow } from '../../core/kit'

export const layout = RankRow.layout({ click: 'clickFriendHeadBtn' })

/** A place in the carnival's ranking. */
export class lanternFestival_carnival_rank_unit extends RankRow {
  clickFriendHeadBtn(): void {
    this.tap()
  }
}
