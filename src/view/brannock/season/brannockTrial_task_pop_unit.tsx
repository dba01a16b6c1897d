/*
 * Turns a task and its state into the line that the shared reward row draws, and handles its
 * button. A finished task asks the server for the reward, while an unfinished one closes the task
 * list.
 */
import { Pending } from '../../../core/component/pending'
import { ClaimStatus, type RewardLine, RewardRow, RewardRowCell } from '../../../core/kit'
import { type Brannocks, Proto_MAP } from '../../../protocol'
import type { TrialTaskRow } from '../../../tables/rows/brannocktask'
import { zqx } from '../../../zqx'

export const layout = <RewardRow />

interface Task {
  own: Brannocks.TaskState
  cfg: TrialTaskRow
  status: number
}

const DONE_OR_NOT = 3
const [GO, CLAIM] = [1003599, 1001491]

/** A weekly task of the trial. */
export class brannockTrial_task_pop_unit extends RewardRowCell<Task> {
  private readonly claiming = new Pending(this)

  protected lineOf(task: Task): RewardLine {
    const { own, cfg, status } = task
    // Tasks of type 3 have no count to show, so they read 0/1 until the status is at least ready
    // and 1/1 from then on. The others show the server's value against the table's goal, such as
    // 3/5.
    const [value, goal] =
      cfg.type === DONE_OR_NOT ? [Number(status >= ClaimStatus.ready), 1] : [own.value, cfg.param]
    return {
      title: zqx.CodeBase.getConfigRealStr(cfg, 'des'),
      rewards: cfg.reward,
      exact: true,
      status,
      progress: [value, goal, `(${value}/${goal})`],
      texts: [GO, CLAIM],
      // Claim and go share one handler, which tells them apart by the task's status.
      claim: () => this.didClickGet(task),
      go: () => this.didClickGet(task),
    }
  }

  private didClickGet({ own: { pos }, status }: Task): void {
    if (status === ClaimStatus.ready)
      this.claiming.ask(Proto_MAP.Brannocks.MsgBrannocksGetTaskRwdReq, { pos })
    else zqx.ViewMgr.closeUI('brannockTrial_task_sys')
  }
}
