import { Pending } from '../../core/component/pending'
import { type RewardLine, RewardRow, RewardRowCell } from '../../core/kit'
import { lookAtReward } from '../item/activity_item'

export const layout = <RewardRow />

/** The row of every event's page that lists goals and their rewards. */
export class limitActivities_onceRecharge_unit extends RewardRowCell<RewardLine> {
  /** It ends when the row is drawn again. */
  private readonly claiming = new Pending(this)

  override initData(index: number, line: RewardLine): void {
    this.claiming.end()
    super.initData(index, line)
  }

  protected lineOf = (line: RewardLine): RewardLine => ({
    look: lookAtReward,
    ...line,
    claim: () => this.claiming.begin() && line.claim?.(),
  })
}
