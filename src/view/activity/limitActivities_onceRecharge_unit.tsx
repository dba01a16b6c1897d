import { type RewardLine, RewardRow, RewardRowCell } from '../../core/kit'
import { lookAtReward } from '../item/activity_item'

export const layout = <RewardRow />

/** The row of every event's page that lists goals and their rewards. */
export class limitActivities_onceRecharge_unit extends RewardRowCell<RewardLine> {
  protected lineOf = (line: RewardLine): RewardLine => ({ look: lookAtReward, ...line })
}
