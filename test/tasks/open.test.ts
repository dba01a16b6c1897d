import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { did } from '../../sandbox/deeds'
import { windowOf } from '../../sandbox/features/activity/activities'
import { tasks as blessings } from '../../sandbox/features/festival/bless_bag'
import { OFFERS } from '../../sandbox/features/holiday/days'
import { reward } from '../../sandbox/features/item/goods'
import { PASS, TASKS as passTasks } from '../../sandbox/features/pass/season'
import { EXPERIENCE } from '../../sandbox/features/role/levels'
import { changeRole, createRole, roleOf } from '../../sandbox/features/role/role'
import { passStages, STAGES, stagesOf } from '../../sandbox/features/stages/stages'
import { AIMS, type Aim } from '../../sandbox/features/tasks/aims'
import { tasks as chapters } from '../../sandbox/features/tasks/chapters'
import { tasks as chores } from '../../sandbox/features/tasks/every_day'
import { tasks as goals } from '../../sandbox/features/tasks/goals'
import { tasks as journey } from '../../sandbox/features/tasks/journey'
import { markDone, openTasks, type Task, taskProgress } from '../../sandbox/features/tasks/tasks'
import { tasks as errands } from '../../sandbox/features/tasks/timed'
import { playerOf } from '../../sandbox/player'
import { rewards } from '../../sandbox/rewards'
import { tables } from '../../sandbox/tables'
import { goToWork } from '../../src/view/tasks/go_to_work'
import {
  closeAll,
  inside,
  open,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  tap,
  tips,
  type,
  views,
} from '../play'

const levelOf = (button: number) => Number(tables.buttonsort[button]!.key![0])

/** The buttons that lead to the work. */
const DOORS: Partial<Record<keyof typeof AIMS, number[]>> = {
  gifts: [1011],
  quick: [1019],
  trips: [1007, 1046, 1054],
  gyms: [1007, 1047, 1099],
  guild: [1092],
}

test.each(Object.entries(DOORS))(
  'the work of "%s" can be done once the buttons %j are open',
  (aim, buttons) => {
    expect(AIMS[aim as keyof typeof DOORS]).toMatchObject({ from: Math.max(...buttons.map(levelOf)) })
  },
)

/** The level that the chapter before asks for. */
const chapterOpens = (chapter = 1) =>
  Math.max(
    1,
    ...Object.values(chapters).flatMap(({ row, progress, goal }) =>
      row?.chapter === chapter - 1 && progress === AIMS.level.progress ? goal : [],
    ),
  )

const given: [place: string, level: number, tasks: Pick<Task, 'from'>[]][] = [
  ['seven days', levelOf(1146), Object.values(goals)],
  ['lucky bag', levelOf(1201), Object.values(blessings)],
  ['journey pass', levelOf(1094), passTasks.map(([, aim]) => aim)],
  ['holiday', levelOf(1167), OFFERS.flatMap(({ aim }) => aim ?? [])],
  ...[1, 2, 3, 4, 5].map((chapter): (typeof given)[number] => [
    `chapter ${chapter}`,
    chapterOpens(chapter),
    Object.values(chapters).filter(({ row }) => row?.chapter === chapter),
  ]),
]

test.each(given)('%s, from level %i, asks only for what is open', (_, level, tasks) => {
  expect(tasks.length).toBeGreaterThan(3)
  expect(tasks.filter(({ from = 1 }) => from > level)).toEqual([])
})

test.each([1, 5, 9, 15, 42])(
  'at level %i the daily and the timed tasks are all of what can be done',
  (lv) => {
    const player = playerOf(`level ${lv}`)
    changeRole(player, { lv })
    const tasks = Object.entries<Task>({ ...chores, ...errands })
    const listed = openTasks(player)
    expect(tasks.filter(([id]) => listed.has(Number(id))).map(([, { text }]) => text.en)).toEqual(
      tasks.filter(([, { from = 1 }]) => from <= lv).map(([, { text }]) => text.en),
    )
  },
)

test('no day asks for more quick battles than it has without VIP', () => {
  const daily = Object.values<Task>({ ...chores, ...blessings })
  const goals = daily.flatMap(({ progress, goal }) => (progress === AIMS.quick.progress ? goal : []))
  expect(Math.max(...goals)).toBeLessThanOrEqual(tables.vip[0]!.fightimes!)
})

test('no goal lies beyond the last stage, or needs a quick battle on every day of a season', () => {
  const stages = Object.values<Task>({ ...goals, ...chapters, ...journey, ...errands }).flatMap(
    ({ progress, goal }) => (progress === AIMS.stage.progress ? goal : []),
  )
  expect(Math.max(...stages)).toBeLessThanOrEqual(STAGES)
  const quick = passTasks.flatMap(([, aim, goal]) => (aim === AIMS.quick ? goal : []))
  const { start, end } = windowOf(PASS)
  expect(Math.max(...quick)).toBeLessThan(((end - start) / DAY - 2) * tables.vip[0]!.fightimes!)
})

test('after the last stage no day asks for fights, but those of today are still paid', () => {
  const player = playerOf('done with the road')
  const fights = Object.entries<Task>(chores).find(([, { progress }]) => progress === AIMS.battles.progress)
  const isListed = () => openTasks(player).has(Number(fights?.[0]))
  passStages(player, STAGES)
  expect(isListed()).toBe(false)
  did(player, AIMS.battles.progress, 2)
  expect(isListed(), 'nobody could finish it').toBe(false)
  did(player, AIMS.battles.progress)
  expect(isListed()).toBe(true)
})

test('a trainer who only follows the main tasks can do each of them when it comes', () => {
  const player = playerOf('diligent')
  createRole(player, 'Dil', 1)
  // The first battle brings the second level.
  reward(player, rewards([EXPERIENCE, tables.protagonist[1]!.exp!]))
  for (const [id, { from = 1, goal, progress, text }] of Object.entries<Task>(journey)) {
    expect(roleOf(player).lv, text.en).toBeGreaterThanOrEqual(from)
    const isRoad = progress === AIMS.stage.progress || progress === AIMS.level.progress
    while (isRoad && taskProgress(player, Number(id)) < goal) {
      passStages(player, stagesOf(player) + 1)
      reward(player, tables.mainpass[stagesOf(player)]!.rewardshow)
    }
    markDone(player, Number(id))
  }
})

test('"Go" leads to open doors from the level on at which a task comes', async () => {
  await play('new')
  for (const aim of Object.values<Aim>(AIMS)) {
    if (!aim.goto) continue
    changeRole(player, { lv: aim.from ?? 1 })
    await seconds(0.5)
    goToWork(1, aim)
    await seconds(0.5)
    const refusals = tips().filter((tip) => !tip.startsWith('Power'))
    expect([aim.goto, views().length, refusals]).toEqual([aim.goto, 1, []])
    await closeAll()
  }
})

test('the daily greeting is sent, and pays', async () => {
  await play('new', { prepare: (trainer) => changeRole(trainer, { lv: AIMS.chat.from }) })
  await open(211)
  await scrollTo('Small Talk')
  await tap(inside('Small Talk', 'Go'))
  await type('chat_box', 'Hello there')
  await tap('Send')
  await seconds(1)
  await closeAll()
  await open(211)
  await scrollTo('Small Talk')
  await sees(inside('Small Talk', 'Claim'))
})
