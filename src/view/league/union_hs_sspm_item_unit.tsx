import { type RankPlace, RankRow } from '../../core/kit'
import { HeadGuard } from './head_guard'

export const layout = RankRow.layout({ click: 'clickFriendHeadBtn' })

/** An entrant of the preliminaries, with placing and wins. */
export class union_hs_sspm_item_unit extends RankRow {
  private readonly heads = new HeadGuard(this)

  override initData(index: number, entry: RankPlace): void {
    super.initData(index, { ...entry, tap: () => this.heads.openProfile(entry.who) })
  }

  clickFriendHeadBtn(): void {
    this.tap()
  }
}
