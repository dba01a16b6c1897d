import { COINS, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { creaturesOf } from '../elves/roster'
import { roleOf } from '../role/role'
import { stagesOf } from '../stages/stages'
import { isDone, type Task, type Tasks } from './tasks'

const JOURNEY = 4
const EVERY_DAY = 6
const FIRST_STEP = 201001
const VISIT = 601001

type Aim = Pick<Task, 'text' | 'progress'>

const creatures: Aim = {
  text: words('拥有${str0}只精灵', 'Have ${str0} creatures'),
  progress: (player) => creaturesOf(player).length,
}
const level: Aim = {
  text: words('训练师达到${str0}级', 'Reach level ${str0}'),
  progress: (player) => roleOf(player).lv,
}
const stage: Aim = {
  text: words('通过第${str0}关', 'Pass stage ${str0}'),
  progress: (player) => stagesOf(player),
}
const meadows: Aim = {
  text: words('走出城门，去草甸看看', 'Go and see the meadows'),
  progress: (player) => (roleOf(player).lastfield > 0 ? 1 : 0),
}

const PURSE = rewards([COINS, 1000], [6051, 5])
const MATERIALS = rewards([6022, 10], [6034, 10], [6038, 5])

const STEPS: [Aim, goal: number, reward: Task['reward']][] = [
  [{ ...creatures, text: words('拥有第一只精灵', 'Meet your first creature') }, 1, PURSE],
  [meadows, 1, PURSE],
  [stage, 5, MATERIALS],
  [level, 10, PURSE],
  [creatures, 3, MATERIALS],
  [stage, 20, MATERIALS],
  [level, 20, PURSE],
  [creatures, 6, MATERIALS],
  [stage, 50, MATERIALS],
]

/** One step after the other. */
const journey: Tasks = Object.fromEntries(
  STEPS.map(([aim, goal, reward], i): [number, Task] => [
    FIRST_STEP + i,
    { ...aim, type: JOURNEY, goal, reward, open: (player) => i === 0 || isDone(player, FIRST_STEP + i - 1) },
  ]),
)

export const tasks: Tasks = {
  ...journey,
  [VISIT]: {
    type: EVERY_DAY,
    text: words('今天来过灯谷', 'Visit the valley today'),
    goal: 1,
    reward: PURSE,
    progress: () => 1,
    daily: true,
  },
}

export const tables: Tables = { maintask: { 1: { taskid: Object.keys(journey).map(Number) } } }
