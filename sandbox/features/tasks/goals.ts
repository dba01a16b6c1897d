import { DAY, dayStart, now } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { type Tables, words } from '../../tables'
import { watched } from '../../watched'
import { type Activities, ALWAYS } from '../activity/activities'
import { type Prizes, prizes } from '../activity/prizes'
import { AIMS, type Aim, numbered, taskFor } from './aims'
import { markDone, pushTasks, type Task, type Tasks, taskProgress } from './tasks'

const GOALS = 10343
const GOAL_TYPE = 12
const DAYS = [1, 2, 3, 4, 5, 6, 7]
const [FIRST_GOAL, FIRST_GROUP] = [1610701, 1610791]

/** Each goal grows with the day. */
const GROUPS: { name: Aim['name']; goals(day: number): [Aim, goal: number, Prizes][] }[] = [
  {
    name: words('冒险', 'Adventure', '모험'),
    goals: (day) => [
      [
        AIMS.stage,
        Math.min(4 * day * day, 10 * day + 10),
        { diamonds: 20 + 10 * day, tonic: 5 * day, coins: 5000 },
      ],
      [AIMS.battles, 2 * day, { whetstone: 10 * day, coins: 5000 * day }],
      [AIMS.capsules, day, { largeTonic: day, stardust: 5 * day }],
    ],
  },
  {
    name: words('成长', 'Growth', '성장'),
    goals: (day) => [
      [AIMS.level, 5 * day, { diamonds: 10 * day, chest: 1, coins: 8000 }],
      [AIMS.creatures, 2 * day, day === DAYS.length ? { lakeshell: 1 } : { stardust: 10 * day, mint: day }],
      [AIMS.training, 2 * day, { tonic: 10 * day, core: day }],
    ],
  },
  {
    name: words('生活', 'Town life', '마을 생활'),
    goals: (day) => [
      [AIMS.shopping, day, { coins: 4000 * day, whetstone: 10 }],
      [AIMS.tasks, 2 * day, { diamonds: 10, tonic: 5 }],
      [AIMS.spending, 100 * day, { mint: 2 * day, blueStandIn: 1 }],
    ],
  },
]

const ALL = DAYS.flatMap((day) =>
  GROUPS.flatMap(({ goals }, at) => goals(day).map((goal) => ({ day, group: FIRST_GROUP + at, goal }))),
).map((each, i) => ({ ...each, id: FIRST_GOAL + i }))

/** The goals begin when the world first meets the player. */
const beginningOf = state(() => ({ createTime: now(), midnight: dayStart() }))
const dayOf = (player: Player) => 1 + (dayStart() - beginningOf(player).midnight) / DAY

export const tasks: Tasks = numbered(
  FIRST_GOAL,
  ALL.map(
    ({ day, goal: [aim, goal, gift] }): Task => ({
      ...taskFor(GOAL_TYPE, aim, goal, prizes(gift)),
      open: (player) => day <= dayOf(player) && dayOf(player) <= DAYS.length,
    }),
  ),
)

export const tables: Tables = {
  taskdesc: numbered(
    FIRST_GROUP,
    GROUPS.map(({ name }) => ({ txt: name })),
  ),
}

export const activities: Activities = {
  [GOALS]: {
    days: ALWAYS,
    rows: ALL.map(({ day, group, id }) => ({ cond: [0, day, group, id], reward: [] })),
  },
}

const week = watched(
  (player) => ({
    createTime: beginningOf(player).createTime,
    taskInfo: DAYS.map((day) => ({
      day,
      isOpen: day <= dayOf(player),
      taskList: ALL.filter((goal) => goal.day === day).map(({ id, group }) => ({
        id,
        value: taskProgress(player, id),
        bType: group,
      })),
    })),
  }),
  (player, record) => {
    pushTasks(player)
    player.send('Activity.MsgWeekTaskStatusUpdate', record)
  },
)

export const { settled } = week

/** Is on the third day. */
export function veteran(player: Player) {
  Object.assign(beginningOf(player), { createTime: now() - 2 * DAY, midnight: dayStart() - 2 * DAY })
}

export function caughtUp(player: Player) {
  for (const [id, { goal }] of Object.entries(tasks))
    if (taskProgress(player, Number(id)) >= goal) markDone(player, Number(id))
}

export const messages: Handlers = {
  'Activity.MsgGetWeekTaskInfoReq': (player) =>
    player.send('Activity.MsgGetWeekTaskInfoRsp', week.asked(player)),
}
