import type { Player } from '../../player'
import { COINS, DIAMONDS, type RewardList, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { Guide } from '../guide/ids'
import { AIMS, type Aim, numbered, textOf } from './aims'
import { isDone, markDone, type Task, type Tasks, taskProgress } from './tasks'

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
/** A Sparkhop: by then the team has a third place. */
const THIRD_CREATURE = 1041
/** A Breezling, for the fourth place. */
const FOURTH_CREATURE = 1061
/** A Clangbeetle, for the fifth. */
const FIFTH_CREATURE = 1111
/** A Gloamdrake, for the sixth: the third degree asks for three of its quality. */
const SIXTH_CREATURE = 1082

const PURSE = rewards([COINS, 1000], [6051, 5])
const GEMS = rewards([DIAMONDS, 50], [6051, 10])
const MATERIALS = rewards([6022, 10], [6034, 10], [6035, 5])

const { creatures, meadows, stage, level, capsules, trips, quick, gyms, guild } = AIMS
/** A tap shows the way with that guide. */
const STEPS: [Aim, goal: number, reward: RewardList, guide: number][] = [
  [creatures, 1, PURSE, Guide.capsules],
  [meadows, 1, PURSE, Guide.firstStage],
  [stage, 1, rewards([SECOND_CREATURE, 1]), Guide.firstStage],
  [stage, 5, MATERIALS, Guide.nextStage],
  [capsules, 1, rewards([THIRD_CREATURE, 1]), Guide.capsules],
  [stage, 10, rewards([FOURTH_CREATURE, 1]), Guide.nextStage],
  [trips, 1, GEMS, Guide.adventures],
  [level, 10, MATERIALS, Guide.nextStage],
  [quick, 1, GEMS, Guide.quickBattle],
  [gyms, 1, GEMS, Guide.gyms],
  [stage, 20, rewards([FIFTH_CREATURE, 1]), Guide.nextStage],
  [level, 14, MATERIALS, Guide.nextStage],
  [guild, 1, GEMS, Guide.guild],
  [stage, 30, MATERIALS, Guide.nextStage],
  [level, 20, GEMS, Guide.nextStage],
  [stage, 50, rewards([SIXTH_CREATURE, 1]), Guide.nextStage],
  [stage, 70, GEMS, Guide.nextStage],
  [level, 45, MATERIALS, Guide.nextStage],
  [stage, 100, GEMS, Guide.nextStage],
]

/** One step after the other. */
export const tasks: Tasks = numbered(
  FIRST_STEP,
  STEPS.map(
    ([aim, goal, reward, guideid], i): Task => ({
      type: JOURNEY,
      text: textOf(aim, goal),
      progress: aim.progress,
      from: aim.from,
      goal,
      reward,
      row: { guideid },
      open: (player) => i === 0 || isDone(player, FIRST_STEP + i - 1),
    }),
  ),
)

export const tables: Tables = { maintask: { 1: { taskid: Object.keys(tasks).map(Number) } } }

/** Beyond the last step that is done. */
export function veteran(player: Player) {
  const ids = Object.keys(tasks).map(Number)
  const last = ids.findLastIndex((id) => taskProgress(player, id) >= tasks[id]!.goal)
  for (const id of ids.slice(0, last + 1)) markDone(player, id)
}
