import { dayStart } from '../../clock'
import { total } from '../../deeds'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { watched } from '../../watched'
import { type Prizes, prizes } from '../activity/prizes'
import { claims } from '../item/claims'
import { changeRole, roleOf } from '../role/role'
import { STAGES, stagesOf } from '../stages/stages'
import { AIMS, type Aim, numbered, taskFor } from './aims'
import type { Tasks } from './tasks'

const EVERY_DAY = 6
const POINTS = 19
const FIRST_BOX = 1610601
const POINTS_A_BOX = 20

const chore = (aim: Aim, goal: number, points: number, gift: Prizes) => ({
  ...taskFor(EVERY_DAY, aim, goal, [...rewards([POINTS, points]), ...prizes(gift)]),
  daily: true,
})

const FIGHTS = 3
/** After the last stage nobody can, but who has fought enough today is still paid. */
const canFight = (player: Player) =>
  stagesOf(player) < STAGES || total(player, AIMS.battles.progress, dayStart()) >= FIGHTS

export const tasks: Tasks = {
  // The client leads nowhere for this id.
  40001: chore(AIMS.tasks, 6, 20, { diamonds: 30 }),
  ...numbered(601001, [
    chore(AIMS.visit, 1, 10, { coins: 2000 }),
    { ...chore(AIMS.battles, FIGHTS, 20, { tonic: 5 }), open: canFight },
    chore(AIMS.training, 1, 20, { coins: 5000 }),
    chore(AIMS.shopping, 1, 15, { whetstone: 10 }),
    chore(AIMS.chat, 1, 10, { diamonds: 10 }),
    chore(AIMS.gifts, 1, 10, { stardust: 5 }),
    chore(AIMS.quick, 1, 15, { largeTonic: 1 }),
    chore(AIMS.spending, 100, 15, { mint: 3 }),
  ]),
}

const BOXES: Prizes[] = [
  { coins: 5000, tonic: 5 },
  { diamonds: 10, whetstone: 15, tonic: 10 },
  { diamonds: 20, stardust: 15, coins: 10_000 },
  { diamonds: 30, mint: 5, largeTonic: 2, coins: 15_000 },
  { diamonds: 50, chest: 1, core: 2, blueStandIn: 1, coins: 20_000 },
]

/** A box is known by the points that open it, which the player reads below it. */
const MARKS = BOXES.map((_, i) => (i + 1) * POINTS_A_BOX)

export const tables: Tables = {
  reward: numbered(
    FIRST_BOX,
    BOXES.map((gift) => ({ rewardDefs: prizes(gift) })),
  ),
  configvalue: {
    10353: { content: MARKS.map((mark, i) => `${mark}:${FIRST_BOX + i}`).join('|') },
  },
}

const boxes = claims({
  daily: true,
  reached: (player, mark) => roleOf(player).dailypoint >= mark,
  reward: (mark) => (MARKS.includes(mark) ? FIRST_BOX + MARKS.indexOf(mark) : undefined),
})

const points = watched(
  (player) => ({
    dailyPoint: roleOf(player).dailypoint,
    taskDailyInfo: MARKS.map((cond) => ({ cond, status: boxes.status(player, cond) })),
  }),
  (player, record) => player.send('TaskDaily.MsgDailyRewardUpdate', record),
)

export const { settled } = points

export const midnight = (player: Player) => changeRole(player, { dailypoint: 0 })

export const messages: Handlers = {
  'TaskDaily.MsgTaskDailyInfoReq': (player) =>
    player.send('TaskDaily.MsgDailyRewardUpdate', points.asked(player)),
  'TaskDaily.MsgGetDailyRewardReq': (player, { cond }) => void boxes.claim(player, cond),
}
