import { ActivityPage, ClaimStatus, inClaimOrder } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { ActivityView } from '../activity'
import { type ListedTask, listed } from './task_cell'
import { tasksOfType } from './task_facts'
import { TIMED_TASKS, timedTypes } from './task_types'
import { timeTask_item_unit } from './timeTask_item_unit'

export const layout = (
  <ActivityPage
    name="page"
    cell="timeTask_item_unit"
    wash="stone"
    hero="bird"
    things={['hourglass-5', 'scroll-1']}
    title={['限时任务', 'Event Tasks', '한정 임무']}
    line={['趁沙漏还没流完！', 'The sand is running out!', '모래가 다 떨어지기 전에!']}
  />
)

/** Tasks that have left the player's list count as claimed. */
function allOfType(type: number): ListedTask[] {
  const open = zqx.TaskMgr.getTastByType(type).map(listed)
  const gone = tasksOfType(type)
    .filter((id) => !open.some((task) => task.id === id))
    .map((id) => ({ id, value: Config('task')?.[id]?.exeVal ?? 0, status: ClaimStatus.claimed }))
  return [...open, ...gone]
}

/** Tasks that are there for the time of an event. */
export class timeTask_sys extends ActivityView {
  override initWidget(): void {
    const end = zqx.DataMgr.getDataInst('Active').getActivityOpenTimeEnded(TIMED_TASKS)
    this.page.time.until(end, { format: zqx.CodeBase.getSecondToByTimeString, over: 1002068 })
    this.follow(this.draw)
  }

  private draw(): void {
    this.page.show(timeTask_item_unit, inClaimOrder(timedTypes().flatMap(allOfType)))
  }
}
