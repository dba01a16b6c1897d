import { ClaimStatus, type RewardLine, type Words, worded } from '../../core/kit'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import type { Sent } from '../../mgrs/requests'
import { zqx } from '../../zqx'
import { ActivityView } from './activity_view'
import type { GoalLine } from './limitActivities_onceRecharge_unit'
import { rowsOf, stateOf } from './rows'

/** A row of the activity, with the player's amount and the row's state. */
export interface Threshold {
  cfg: RewardRow
  count: number
  status: number
}

/** What sets one page of thresholds apart from the others. */
export interface Thresholds {
  actId: number
  /** From the store: the player's amount, and the rows' states. */
  standing(): [count: number | undefined, states: readonly { pos: number; status: number }[] | undefined]
  /** Sends the request; `pos` is the row's key. */
  claim(pos: number): Sent | undefined
  /** The threshold's place in `cond`, the first unless set. */
  goalAt?: number
  /** Has a place for the threshold. */
  title: Words
  /** Has places for the amount and the threshold; without it a row has no bar. */
  progress?: Words
  /** Of the button, by status. */
  captions?: RewardLine['texts']
  /** Where an unreached row leads. */
  go?(): void
  /** What can be claimed stands first, what was claimed last. */
  sorted?: boolean
  /** Whatever else a row does differently. */
  vary?(threshold: Threshold): Partial<GoalLine>
}

const OVER = 1002068

/** Once the event is over, nothing that is paid counts for it. */
const wayThere = ({ actId, captions, go }: Thresholds): Partial<GoalLine> =>
  zqx.DataMgr.getDataInst('Active').isActivityOver(actId) ? { why: OVER } : { texts: captions, go }

function lineOf(member: Thresholds, threshold: Threshold): GoalLine {
  const { cfg, count, status } = threshold
  const goal = Number(cfg.cond[member.goalAt ?? 0]) || 0
  return {
    title: worded(member.title, goal),
    rewards: cfg.reward,
    status,
    progress: member.progress ? [count, goal, worded(member.progress, count, goal)] : undefined,
    ...wayThere(member),
    claim: () => member.claim(cfg.key),
    ...member.vary?.(threshold),
  }
}

/** Lists an activity's rows, each earned at an amount that was paid, spent or reached. */
export abstract class ThresholdPage extends ActivityView {
  protected abstract readonly member: Thresholds

  /** Writes what stands above the rows, at each drawing. */
  protected drawHead?(count: number): void

  override initWidget(): void {
    const rows = rowsOf(this.member.actId)
    if (rows) this.follow(() => this.draw(rows))
  }

  private draw(rows: readonly RewardRow[]): void {
    const { member } = this
    const [count = 0, states = []] = member.standing()
    const thresholds = rows.map((cfg) => ({
      cfg,
      count,
      status: stateOf(states, rows, cfg)?.status ?? ClaimStatus.unreached,
    }))
    const listed = member.sorted ? zqx.CodeBase.getSortOrder(thresholds) : thresholds
    this.drawHead?.(count)
    this.showLines(listed.map((threshold) => lineOf(member, threshold)))
  }
}
