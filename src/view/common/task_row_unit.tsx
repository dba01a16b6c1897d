import { type RewardLine, RewardRow, RewardRowCell } from '../../core/kit'

export const layout = <RewardRow task />

/** A task with its rewards, for a page that makes the lines itself. */
export class task_row_unit extends RewardRowCell<RewardLine> {
  protected lineOf = (line: RewardLine) => line
}
