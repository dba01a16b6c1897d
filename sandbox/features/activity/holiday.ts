import { DAY } from '../../clock'
import { total } from '../../deeds'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { type Tables, words } from '../../tables'
import { claims, TAKEN } from '../item/claims'
import { type Activities, admit, claimRow, claimsOf, dayOf, statusesOf, windowOf } from './activities'
import { visitsOf } from './logins'
import { PRIZE, type Prizes, prizes } from './prizes'
import { HANDFUL } from './top_ups'

const HOLIDAY = 10359
const DAYS = [1, 2, 3, 4, 5, 6, 7]
const FIRST_TASK = 1610401
/** No page of tasks lists this type. */
const TASK_TYPE = 104

/** Every day has these; `done` counts within the day that begins at `midnight`. */
const CHORES = [
  {
    name: words('登录游戏', 'Drop by', '접속하기'),
    goal: 1,
    done: (player: Player, midnight: number) => Number(visitsOf(player).has(midnight)),
    gift: (day: number): Prizes => ({ tonic: 5 + day, coins: 5000 * day }),
  },
  {
    name: words('消费${str0}钻石', 'Spend ${str0} diamonds', '다이아 ${str0}개 소비'),
    goal: 100,
    done: (player: Player, midnight: number) => total(player, 'spent', midnight, midnight + DAY),
    gift: (day: number): Prizes => ({ whetstone: 10 * day, stardust: 5 * day }),
  },
  {
    name: words('充值${str0}钻石', 'Top up ${str0} diamonds', '다이아 ${str0}개 충전'),
    goal: HANDFUL,
    done: (player: Player, midnight: number) => total(player, 'recharged', midnight, midnight + DAY),
    gift: (day: number): Prizes => ({ diamonds: 20 + 5 * day, mint: 2 * day }),
  },
]

/** In the order of their rows. */
const TASKS = DAYS.flatMap((day) => CHORES.map((chore) => ({ ...chore, day }))).map((task, i) => ({
  ...task,
  id: FIRST_TASK + i,
  pos: i + 1,
}))

/** By the number of tasks that opens them. */
const BOXES: Record<number, Prizes> = {
  5: { diamonds: 50, largeTonic: 3 },
  8: { diamonds: 80, chest: 1, blueStandIn: 1 },
  15: { diamonds: 120, core: 10, purpleStandIn: 1 },
  18: { diamonds: 160, lamp: 3, giftBox: 1 },
  21: { grovestag: 1, diamonds: 300 },
}

export const tables: Tables = {
  task: Object.fromEntries(
    TASKS.map(({ id, name, goal }) => [
      id,
      { type: TASK_TYPE, taskname: name, param: [goal], exeVal: goal, desc: 0, rewardDefs: 0 },
    ]),
  ),
}

const boxes = claims({
  reached: (player, goal) =>
    statusesOf(player, HOLIDAY).filter(({ status }) => status === TAKEN).length >= goal,
  reward: (goal) => BOXES[goal] && prizes(BOXES[goal]),
  silent: true,
})

const push = (player: Player) =>
  player.send('Activity.MsgHolidaySignUpdate', {
    holidayInfo: DAYS.map((day) => ({
      day,
      isOpen: day <= dayOf(HOLIDAY),
      taskList: TASKS.filter((task) => task.day === day).map(({ id, pos }) => ({
        taskId: id,
        status: claimsOf(HOLIDAY).status(player, pos),
      })),
    })),
    activeInfo: Object.keys(BOXES)
      .map(Number)
      .map((signTimes) => ({ signTimes, signStatus: boxes.status(player, signTimes) })),
  })

export const activities: Activities = {
  [HOLIDAY]: {
    begins: 2,
    rows: [
      ...TASKS.map(({ day, gift }) => ({ cond: [1, day], reward: prizes(gift(day)) })),
      ...Object.values(BOXES).map((gift) => ({ cond: [2], reward: prizes(gift) })),
      { cond: [3, PRIZE.grovestag], reward: [] },
    ],
    reached(player, _, pos) {
      const task = TASKS[pos - 1]
      return !!task && task.done(player, windowOf(HOLIDAY).start + (task.day - 1) * DAY) >= task.goal
    },
    changed: push,
  },
}

/** Has done all of the first two days but one task, if they are over. */
export function veteran(player: Player) {
  for (const { pos } of TASKS.slice(0, 5).filter(({ day }) => day < dayOf(HOLIDAY)))
    claimsOf(HOLIDAY).takenOf(player).add(pos)
}

export const messages: Handlers = {
  'Activity.MsgHolidaySignInfoReq': push,
  'Activity.MsgHolidaySignRwdReq'(player, { day, taskId }) {
    const task = TASKS.find((each) => each.id === taskId && each.day === day)
    if (task) claimRow(player, HOLIDAY, task.pos)
    else player.refuse()
  },
  'Activity.MsgHolidayActiveRwdReq'(player, { signTimes }) {
    if (admit(player, HOLIDAY) && boxes.claim(player, signTimes)) push(player)
  },
}
