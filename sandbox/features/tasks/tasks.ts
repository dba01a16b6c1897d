import type { Task } from '../../../src/protocol'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { type Tables, words } from '../../tables'
import { creaturesOf } from '../elves/roster'
import { reward } from '../item/bag'
import { roleOf } from '../role/role'
import { stagesOf } from '../stages/stages'

const JOURNEY = 4
const EVERY_DAY = 6

/** How far a player has come, by the row of `taskdesc` that asks for it. */
const MEASURES: Record<number, (player: Player) => number> = {
  1: (player) => creaturesOf(player).length,
  2: (player) => roleOf(player).lv,
  3: stagesOf,
  4: (player) => (roleOf(player).lastfield > 0 ? 1 : 0),
  5: () => 1,
}

const STEPS: [desc: number, goal: number, reward: number][] = [
  [1, 1, 1],
  [4, 1, 1],
  [3, 5, 2],
  [2, 10, 1],
  [1, 3, 2],
  [3, 20, 2],
  [2, 20, 1],
  [1, 6, 2],
  [3, 50, 2],
]
const FIRST_STEP = 201001
const stepIds = STEPS.map((_, i) => FIRST_STEP + i)
const LOGIN = 601001

const task = (type: number, desc: number, goal: number, rewardDefs: number, index: number) => ({
  type,
  desc,
  param: [goal] as [number],
  exeVal: goal,
  rewardDefs,
  index,
})

export const tables: Tables = {
  task: {
    ...Object.fromEntries(
      STEPS.map(([desc, goal, reward], i) => [stepIds[i], task(JOURNEY, desc, goal, reward, i + 1)]),
    ),
    [LOGIN]: task(EVERY_DAY, 5, 1, 1, 1),
  },
  taskdesc: {
    1: { txt: words('拥有${str0}只精灵', 'Have ${str0} creatures') },
    2: { txt: words('训练师达到${str0}级', 'Reach level ${str0}') },
    3: { txt: words('通过第${str0}关', 'Pass stage ${str0}') },
    4: { txt: words('走出城门，去草甸看看', 'Go through the gate and see the meadows') },
    5: { txt: words('今天来过灯谷', 'Visit the valley today') },
  },
  maintask: { 1: { taskid: stepIds } },
}

const doneOf = state(() => new Set<number>())

/** The next step of the journey, and what can be done every day. */
function offersOf(player: Player): Task.TaskData[] {
  const done = doneOf(player)
  const next = stepIds.find((id) => !done.has(id))
  return [next, LOGIN].flatMap((id) =>
    id && !done.has(id) ? [{ id, value: MEASURES[tables.task![id]!.desc]!(player) }] : [],
  )
}

const [ADD, REPLACE, REMOVE] = [1, 2, 3]

/** What the client knows of its tasks. */
const toldOf = state(() => new Map<number, Task.TaskData>())

const note = (player: Player, tasks: Task.TaskData[]) => {
  for (const task of tasks) toldOf(player).set(task.id, task)
}

/** Tells the client of tasks that have come or gone on since it last heard of them. */
export function answered(player: Player) {
  const told = toldOf(player)
  if (told.size === 0) return
  const news = offersOf(player).filter(({ id, value }) => told.get(id)?.value !== value)
  if (news.length === 0) return
  const list = news.map((data) => ({ opt: told.has(data.id) ? REPLACE : ADD, data }))
  note(player, news)
  player.send('Task.MsgTaskUpdate', { list })
}

export const messages: Handlers = {
  'Task.MsgTaskListReq'(player) {
    const list = offersOf(player)
    toldOf(player).clear()
    note(player, list)
    player.send('Task.MsgTaskListRsp', { list })
  },
  'Task.MsgGetTaskCompletedReq': (player) =>
    player.send('Task.MsgGetTaskCompletedRsp', { taskId: [...doneOf(player)] }),

  'Task.MsgFinishTaskReq'(player, { id }) {
    const data = offersOf(player).find((offer) => offer.id === id)
    const row = tables.task![id]
    if (!data || !row || data.value < row.exeVal) return
    doneOf(player).add(id)
    reward(player, row.rewardDefs)
    player.send('Task.MsgTaskUpdate', { list: [{ opt: REMOVE, data }], completed: [...doneOf(player)] })
    player.send('Task.MsgFinishTaskRsp', {})
  },
}
