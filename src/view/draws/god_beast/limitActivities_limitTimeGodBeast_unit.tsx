import { RankRow } from '../../../core/kit'

export const layout = RankRow.layout({ click: 'clickFriendHeadBtn' })

/** A place in the beast draw's ranking. */
export class limitActivities_limitTimeGodBeast_unit extends RankRow {
  clickFriendHeadBtn(): void {
    this.tap()
  }
}
