import type { Task as TaskMessages } from '../../../src/protocol'
import { dayStart } from '../../clock'
import { measure, type Progress } from '../../deeds'
import { offered, tellFeatures } from '../../feature'
import type { Handlers } from '../../game'
import { daily, type Player, state } from '../../player'
import type { RewardList } from '../../rewards'
import type { Rows, Tables, Words } from '../../tables'
import { reward } from '../item/goods'
import { roleOf } from '../role/role'

export interface Task {
  /** Decides on which page it is shown. */
  type: number
  /** With `${str0}` for the goal. */
  text: Words
  goal: number
  reward: RewardList
  progress: Progress
  /** The trainer's level from which it can be done, and is listed; 1 unless set. */
  from?: number
  /** Its deeds and its claim begin anew each day. */
  daily?: boolean
  /** Whether the player has it now; without this, from the start. */
  open?(player: Player): boolean
  /** Further columns of its row. */
  row?: Partial<Rows['task']>
}

/** By their ids, which are also those of their rows in `task`, `taskdesc` and `reward`. */
export type Tasks = Record<number, Task>

declare module '../../feature' {
  interface Offers {
    tasks: Tasks
  }
  interface Moments {
    /** A task's reward has been claimed. */
    finished(player: Player, taskId: number): void
  }
}

const allIds = () => Object.keys(offered('tasks')).map(Number)

export function derivedTables(): Tables {
  const made: Required<Pick<Tables, 'task' | 'taskdesc' | 'reward'>> = { task: {}, taskdesc: {}, reward: {} }
  for (const [i, id] of allIds().entries()) {
    const { type, text, goal, reward, row } = offered('tasks')[id]!
    made.task[id] = { type, desc: id, param: [goal], exeVal: goal, rewardDefs: id, index: i + 1, ...row }
    made.taskdesc[id] = { txt: text }
    made.reward[id] = { rewardDefs: reward }
  }
  return made
}

const doneOnce = state(() => new Set<number>())
const doneToday = daily(() => new Set<number>())

export const isDone = (player: Player, id: number) => doneOnce(player).has(id) || doneToday(player).has(id)

/** Without its reward. */
export const markDone = (player: Player, id: number) =>
  (offered('tasks')[id]?.daily ? doneToday : doneOnce)(player).add(id)

export function taskProgress(player: Player, id: number): number {
  const { progress, daily } = offered('tasks')[id]!
  return measure(player, progress, daily ? dayStart() : 0)
}

const completedOf = (player: Player) => [...doneOnce(player), ...doneToday(player)]

function isOpen(player: Player, id: number): boolean {
  const { from = 1, open } = offered('tasks')[id]!
  return !isDone(player, id) && roleOf(player).lv >= from && (open?.(player) ?? true)
}

/** The progress of the tasks that the player has now, by their ids. */
export const openTasks = (player: Player) =>
  new Map(
    allIds()
      .filter((id) => isOpen(player, id))
      .map((id) => [id, taskProgress(player, id)]),
  )

const [ADD, REPLACE, REMOVE] = [1, 2, 3]

/** What the client knows of its tasks, once it has asked. */
const toldOf = state((): { tasks?: Map<number, number>; completed?: string } => ({}))

/** Tells the client of tasks that have come, gone on or gone. Happens by itself after every answer. */
export function pushTasks(player: Player) {
  const told = toldOf(player)
  if (!told.tasks) return
  const tasks = openTasks(player)
  const list: TaskMessages.TaskChange[] = []
  for (const [id, value] of told.tasks) if (!tasks.has(id)) list.push({ opt: REMOVE, data: { id, value } })
  for (const [id, value] of tasks)
    if (told.tasks.get(id) !== value)
      list.push({ opt: told.tasks.has(id) ? REPLACE : ADD, data: { id, value } })
  const completed = completedOf(player)
  const otherDone = told.completed !== completed.join()
  Object.assign(told, { tasks, completed: completed.join() })
  // An update cannot say that none is finished any more.
  if (otherDone && completed.length === 0) player.send('Task.MsgGetTaskCompletedRsp', { taskId: [] })
  if (list.length > 0 || otherDone)
    player.send('Task.MsgTaskUpdate', { list, completed: otherDone ? completed : [] })
}

export const settled = pushTasks

export const messages: Handlers = {
  'Task.MsgTaskListReq'(player) {
    const tasks = openTasks(player)
    Object.assign(toldOf(player), { tasks, completed: completedOf(player).join() })
    player.send('Task.MsgTaskListRsp', { list: [...tasks].map(([id, value]) => ({ id, value })) })
  },
  'Task.MsgGetTaskCompletedReq': (player) =>
    player.send('Task.MsgGetTaskCompletedRsp', { taskId: completedOf(player) }),

  'Task.MsgFinishTaskReq'(player, { id }) {
    const task = offered('tasks')[id]
    if (!task || (openTasks(player).get(id) ?? -1) < task.goal) return player.refuse()
    markDone(player, id)
    reward(player, task.reward)
    tellFeatures('finished', player, id)
    pushTasks(player)
    player.send('Task.MsgFinishTaskRsp', {})
  },
}
