import { RankRow } from '../../core/kit'

export const layout = RankRow.layout({ width: 608, click: 'didClickRoleInfo' })

/** A member's damage on a boss. */
export class guildCopy_hurtRank_unit extends RankRow {
  didClickRoleInfo(): void {
    this.tap()
  }
}
