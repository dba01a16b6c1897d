import { Pending } from '../../core/component/pending'
import { type RewardLine, RewardRow, RewardRowCell } from '../../core/kit'
import type { Sent } from '../../mgrs/requests'
import { lookAtReward } from '../item/activity_item'

export const layout = <RewardRow />

export interface GoalLine extends RewardLine {
  claim: () => Sent | undefined
}

/** The row of every event's page that lists goals and their rewards. */
export class limitActivities_onceRecharge_unit extends RewardRowCell<GoalLine> {
  private readonly claiming = new Pending(this)

  protected lineOf = (line: GoalLine): RewardLine => ({
    look: lookAtReward,
    ...line,
    claim: () => this.claiming.begin() && this.claiming.guard(line.claim()),
  })
}
