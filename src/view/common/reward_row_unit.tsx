import { type RewardLine, RewardRow, RewardRowCell } from '../../core/kit'

export const layout = <RewardRow />

/** A goal with its rewards, for a page that makes the lines itself. */
export class reward_row_unit extends RewardRowCell<RewardLine> {
  protected lineOf = (line: RewardLine) => line
}
