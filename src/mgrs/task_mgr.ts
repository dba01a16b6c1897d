import { Config } from '../tables'
import { zqx } from '../zqx'

declare module '../zqx' {
  interface Managers {
    TaskMgr: TaskMgr
  }
}

declare module '../newReducer' {
  interface States {
    /** The stage of the main tasks. */
    taskStage: { stage: number }
  }
}

/** How a task stands. */
export interface TaskState {
  id: number
  /** Completed, its reward claimed. */
  finished: boolean
  /** The reward can be claimed. */
  canGet: boolean
  /** Progress of a task on offer. */
  value?: number
  isDaily?: boolean
  isMainTask?: boolean
}

const DAILY = [6, 11]

const rowOf = (id: number) => Config('task')?.[id]
const offered = () => zqx.NewStore.getData('taskInfo').list ?? []

function claimable(id: number, value: number): boolean {
  const target = Math.floor(rowOf(id)?.exeVal ?? Number.NaN)
  return Math.floor(value) / target >= 1
}

/** What can be claimed first, what is finished last, otherwise in the order of the table. */
function sorted<T extends Pick<TaskState, 'id' | 'canGet'> & Partial<TaskState>>(tasks: T[]): T[] {
  const rank = ({ canGet, finished }: T) => (canGet ? 0 : finished ? 2 : 1)
  const place = ({ id }: T) => rowOf(id)?.index ?? 0
  return tasks.sort((a, b) => rank(a) - rank(b) || place(a) - place(b))
}

/** Answers questions about the player's tasks. */
export class TaskMgr {
  isTaskComplet(id: number): boolean {
    return zqx.NewStore.getData('taskCompInfo').taskId?.includes(id) ?? false
  }

  /** The task as the server offers it. */
  isTaskInList(id: number) {
    return offered().find((task) => task.id === id) ?? false
  }

  boolTaskInTaskList(id: number) {
    return this.isTaskInList(id)
  }

  getStateById(id: number): TaskState {
    const task = this.isTaskInList(id)
    if (!task) return { id, finished: this.isTaskComplet(id), canGet: false }
    return { id, finished: false, canGet: claimable(id, task.value), value: task.value }
  }

  /** The tasks of a kind that are on offer and may be shown, in rising order of their ids. */
  getTastByType(kind: number): TaskState[] {
    return Object.entries(Config('task') ?? {})
      .filter(([, row]) => row.type === kind && (!row.showCondefs || this.isTaskComplet(row.showCondefs)))
      .map(([id]) => Number(id))
      .filter((id) => this.isTaskInList(id))
      .map((id) => ({ ...this.getStateById(id), ...(DAILY.includes(kind) ? { isDaily: true } : {}) }))
  }

  /** All tasks of a kind that are on offer, as a list shows them. */
  getTaskTypeList(kind: number): Pick<TaskState, 'id' | 'value' | 'canGet'>[] {
    const tasks = offered().filter(({ id }) => rowOf(id)?.type === kind)
    return sorted(tasks.map(({ id, value }) => ({ id, value, canGet: claimable(id, value) })))
  }

  /** The main tasks of the stage reached, as a list shows them. */
  getMainTaskByStage(): TaskState[] {
    const { stage } = zqx.NewStore.getData('taskStage')
    const ids = (stage !== undefined && Config('maintask')?.[stage]?.taskid) || []
    return sorted(this.getRealShowTask(ids).map((id) => ({ ...this.getStateById(id), isMainTask: true })))
  }

  /** One task of each group: the first on offer, or else the last that is completed. */
  getRealShowTask(ids: readonly number[]): number[] {
    const shown: number[] = []
    for (const id of ids) {
      const onOffer = !!this.isTaskInList(id)
      if (onOffer || this.isTaskComplet(id)) this.replaceTask(shown, id, onOffer)
    }
    return shown
  }

  /** Puts a task in place of its group's, unless that is on offer; without precedence only of an earlier one. */
  replaceTask(shown: number[], id: number, precedence: boolean): void {
    const group = rowOf(id)?.sametype
    const rival = group
      ? shown.findLastIndex((other) => rowOf(other)?.sametype === group && (precedence || other < id))
      : -1
    if (rival >= 0 && this.isTaskInList(shown[rival]!)) return
    if (rival >= 0) shown.splice(rival, 1)
    shown.push(id)
  }
}
