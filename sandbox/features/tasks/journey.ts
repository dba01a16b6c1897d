import { COINS, type RewardList, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { AIMS, type Aim, numbered, textOf } from './aims'
import { isDone, type Task, type Tasks } from './tasks'

const JOURNEY = 4
const FIRST_STEP = 201001

/** The first four tasks, through which the guides lead. */
export const FirstTask = {
  creature: FIRST_STEP,
  meadows: FIRST_STEP + 1,
  stage: FIRST_STEP + 2,
  fiveStages: FIRST_STEP + 3,
}
/** A Glimmoth, for the first stage. */
export const SECOND_CREATURE = 1071

const PURSE = rewards([COINS, 1000], [6051, 5])
const MATERIALS = rewards([6022, 10], [6034, 10], [6035, 5])

const { creatures, meadows, stage, level } = AIMS
const STEPS: [Aim, goal: number, reward: RewardList][] = [
  [creatures, 1, PURSE],
  [meadows, 1, PURSE],
  [stage, 1, rewards([SECOND_CREATURE, 1])],
  [stage, 5, MATERIALS],
  [level, 10, PURSE],
  [creatures, 3, MATERIALS],
  [stage, 20, MATERIALS],
  [level, 20, PURSE],
  [creatures, 6, MATERIALS],
  [stage, 50, MATERIALS],
]

/** One step after the other. */
export const tasks: Tasks = numbered(
  FIRST_STEP,
  STEPS.map(
    ([aim, goal, reward], i): Task => ({
      type: JOURNEY,
      text: textOf(aim, goal),
      progress: aim.progress,
      goal,
      reward,
      open: (player) => i === 0 || isDone(player, FIRST_STEP + i - 1),
    }),
  ),
)

export const tables: Tables = { maintask: { 1: { taskid: Object.keys(tasks).map(Number) } } }
