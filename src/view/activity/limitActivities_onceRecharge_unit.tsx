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
  /** It ends when the row is drawn again, for whatever reason. Until the answer, the same request doesn't go out again. */
  private readonly claiming = new Pending(this)

  override initData(index: number, line: GoalLine): void {
    this.claiming.end('refused')
    super.initData(index, line)
  }

  protected lineOf = (line: GoalLine): RewardLine => ({
    look: lookAtReward,
    ...line,
    claim: () => this.claiming.begin() && this.claiming.guard(line.claim()),
  })
}
