import { Pending } from '../../core/component/pending'
import { ClaimStatus, RewardRowCell } from '../../core/kit'
import type { TaskState } from '../../mgrs/task_mgr'
import { Proto_MAP } from '../../protocol'

/** How a task stands, as a list shows it. */
export interface ListedTask {
  id: number
  value: number
  status: number
}

export const listed = ({ id, value = 0, finished, canGet }: TaskState): ListedTask => ({
  id,
  value,
  status: finished ? ClaimStatus.claimed : canGet ? ClaimStatus.ready : ClaimStatus.unreached,
})

/** The base of a row whose button finishes a task. */
export abstract class TaskCell extends RewardRowCell<ListedTask> {
  private readonly finishing = new Pending(this)

  protected finish(id: number): void {
    this.finishing.ask(Proto_MAP.Task.MsgFinishTaskReq, { id })
  }
}
