import { ClaimStatus, type RewardLine, RewardRow, RewardRowCell } from '../../core/kit'
import type { RewardRow as ActivityRow } from '../../mgrs/data/active/reward_rows'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { PASS_EXP, pass_check_item_unit } from './pass_check_item_unit'

export const layout = (
  <RewardRow task>
    <node width={88} height={88} right={180} centerY={2}>
      <prefab name="exp" is="pass_check_item_unit" scale={0.8} />
    </node>
  </RewardRow>
)

export interface PassTask {
  row: ActivityRow
  value: number
  status: number
  claim(): void
}

/** A task that gives experience of the pass. */
export class pass_check_task_view_item_unit extends RewardRowCell<PassTask> {
  override initData(index: number, task: PassTask): void {
    super.initData(index, task)
    this.part('exp', pass_check_item_unit).setData({ id: PASS_EXP, count: Number(task.row.cond[3]) })
    this.part('exp').opacity = task.status === ClaimStatus.claimed ? 153 : 255
  }

  protected lineOf({ row: { cond }, value, status, claim }: PassTask): RewardLine {
    const { formatString, getConfigRealStr } = zqx.CodeBase
    const words = Config('generalorder')?.[cond[1] ?? 0]
    const goal = Number(cond[2]) || 0
    return {
      title: words ? getConfigRealStr(words, 'title') : '',
      note: words && formatString(getConfigRealStr(words, 'text'), goal),
      progress: [value, goal],
      rewards: [],
      status,
      texts: [1002871, 1002872, 1002873],
      claim,
    }
  }
}
