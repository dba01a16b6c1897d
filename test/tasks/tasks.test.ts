import { expect, onTestFinished, test, vi } from 'vitest'
import { loop, Sprite } from '#engine'
import { DAY } from '../../sandbox/clock'
import { did } from '../../sandbox/deeds'
import { changeRole } from '../../sandbox/features/role/role'
import { BaseUiData, TaskViewNum } from '../../src/global'
import { goToWork } from '../../src/view/tasks/go_to_work'
import { zqx } from '../../src/zqx'
import { held, lit } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  enter,
  inside,
  nodeOf,
  nth,
  open,
  picture,
  play,
  player,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  told,
  until,
  views,
} from '../play'

const box = (index: number) => inside(nth('box', index), 'chest')
const task = (index: number) => cell('vwDownShow', index)

test('claimed tasks fill the bar, a box opens, and midnight begins anew', async () => {
  await play('veteran')
  expect(lit('getActivePoint')).toBe(true)
  await tap('Tasks')
  await sees(inside(task(0), 'Welcome Back'), inside(task(1), 'Big Spender'), '0/100')
  spoil('Task.MsgFinishTaskReq', 'late')
  await tap(inside(task(0), 'Claim'), { times: 2 })
  await answer()
  await sees('10/100')
  expect(asked('Task.MsgFinishTaskReq')).toHaveLength(1)
  await tap(inside(task(0), 'Claim'))
  await sees('25/100')
  await seconds(4)
  await picture('daily tasks')

  await tap(box(4))
  await sees('Inside the chest', 'Breaker core', '20000')
  await picture('box preview')
  await tap('ndCloseBtn')
  expect(lit('getActiveTaskPoint')).toBe(true)
  const tonics = held(6051)
  await tap(box(0))
  await until(() => !lit('getActiveTaskPoint'))
  expect(held(6051) - tonics).toBe(5)
  await scrollTo('Big Spender')
  await sees(inside('Big Spender', 'Claimed'))

  await skip(DAY)
  await scrollTo('Welcome Back')
  await sees('0/100', inside('Welcome Back', 'Claim'))
})

test('no picture vanishes for a moment when a claimed task leaves its row to the next one', async () => {
  await play('veteran')
  await tap('Tasks')
  await seconds(2)
  const icons = [0, 1, 2].map((row) => nodeOf(inside(task(row), 'rowIcon')).getComponent(Sprite)!)
  let [watched, wasBare] = [true, false]
  const look = () => {
    wasBare ||= icons.some(({ spriteFrame }) => !spriteFrame)
    if (watched) loop.afterDraw(look)
  }
  look()
  await tap(inside(task(0), 'Claim'))
  watched = false
  expect(wasBare).toBe(false)
})

test('"Go" leads to a task’s view, or across the maps to its person', async () => {
  await play('veteran')
  await open(211)
  await tap(inside('Busy Bee', 'Go'))
  await told('Just carry on with your other tasks')
  await scrollTo('Growing Up')
  await tap(inside('Growing Up', 'Go'))
  await sees('+1 level')
  await seesNo('Activity today')
  await tap('btnBack')

  await enter(10001)
  await open(211)
  await scrollTo('Shopper')
  await tap(inside('Shopper', 'Go'))
  await sees('Daily goods')
  await closeAll()
  goToWork(1, { npc: 6 })
  await until(/Just in, and going fast/)
})

test('"Go" also closes tasks that have come by a tab set of the story’s own', async () => {
  await play('veteran')
  const way = TaskViewNum[212]!
  onTestFinished(() => {
    TaskViewNum[212] = way
    delete BaseUiData.activeQuestTask_sys
  })
  TaskViewNum[212] = { ...way, ComBaseId: 'activeQuestTask_sys' }
  BaseUiData.activeQuestTask_sys = BaseUiData.activeTask_sys!
  await open(212)
  goToWork(1, { npc: 6 })
  await seesNo('Story tasks')
})

test.each([
  { lv: 13, aid: 7, way: undefined },
  { lv: 14, aid: 0, way: 123 },
  { lv: 14, aid: 7, way: 125 },
])('a guild task at level $lv with guild $aid opens way $way', async ({ lv, aid, way }) => {
  await play('new', { prepare: (trainer) => changeRole(trainer, { lv, aid }) })
  const opening = vi.spyOn(zqx.CodeBase, 'openDesignatedUI').mockImplementation(() => undefined)
  goToWork(1, { goto: 125 })
  const opened = opening.mock.calls[0]?.[0]
  opening.mockRestore()
  expect(opened).toBe(way)
  if (!way) await told('Unlocks at level 14')
})

test('the chapters are looked through, and the last task opens the chest and the next chapter', async () => {
  await play('veteran')
  await open(212)
  await sees('Open Meadows', '4/5')
  await picture('chapter')
  await tap('btnRight')
  await told('The next chapter isn’t open yet')
  await tap('btnLeft')
  await sees('First Light', '5/5')
  await picture('earlier chapter')
  await tap('ndChest')
  await told('You’ve already opened this chest')
  await tap('btnLeft')
  await told('This is the first chapter')
  await tap('btnRight')
  await tap('ndChest')
  await sees('Inside the chest', 'Glimmoth')
  await picture('chest preview')
  await tap('ndCloseBtn')

  did(player, 'Friend.MsgGiveFriendPointReq')
  await until(() => lit('getActiveQuestPoint'))
  await sees('5/5')
  await picture('chest ready')
  await tap('btnLeft')
  await told('Open this chapter’s chest first')
  const diamonds = held(1)
  await tap('ndChest')
  await seesNo('Open Meadows')
  await open(212)
  await sees('Echo Canyon', '1/5')
  expect([held(1) - diamonds, lit('getActiveQuestPoint')]).toEqual([150, false])
})

test('a new trainer has a first chapter', async () => {
  await play('new')
  await open(212)
  await sees('First Light', 'Reach level 5')
})

const goal = (index: number) => cell('rows', index)
const dots = (scope: string) => count(inside(scope, scope === 'days' ? 'ndDot' : 'dot'))

test('a goal that is claimed takes its three dots along; another day begins at its first group', async () => {
  await play('new', { prepare: (trainer) => changeRole(trainer, { lv: 5 }) })
  await scrollTo('7-day goals')
  await tap('7-day goals')
  await tap('Growth')
  await sees(inside(goal(0), 'Reach level 5'))
  await picture('goals')
  expect([dots('days'), dots('tabs'), lit('getSevenGoalsPoint')]).toEqual([1, 1, true])
  await tap(inside(goal(0), 'Claim'))
  await sees(inside(goal(2), 'Reach level 5'), inside(goal(2), 'Claimed'))
  expect([dots('days'), dots('tabs'), lit('getSevenGoalsPoint')]).toEqual([0, 0, false])

  await tap(cell('days', 1))
  await told('That day hasn’t come yet')
  await skip(DAY)
  await sees('Reach level 5')
  await tap(cell('days', 1))
  await sees('Pass stage 16')
})

test('when the week ends, the goals and their button go', async () => {
  await play('veteran')
  await open(250)
  await sees('Pass stage 36', /^4d 1[12]h/)
  await picture('third day')
  await skip(4 * DAY)
  await sees('7-day Goals')
  await skip(DAY / 2)
  await seesNo('7-day Goals', '7-day goals')
  expect(lit('getSevenGoalsPoint')).toBe(false)
})

test('timed tasks of both types are claimed, and stay as claimed at the end of the list', async () => {
  await play('veteran')
  await open(286)
  await sees(inside('svBtns', inside('Event tasks', 'rpNode')))
  await sees(inside(goal(0), '50 / 50'), inside(goal(1), 'Spend 200 diamonds'))
  await picture('timed tasks')
  await tap(inside(goal(0), 'Claim'))
  await sees(inside(goal(0), 'Spend 200 diamonds'))
  await tap(inside(goal(0), 'Claim'))
  await until(() => !lit('getTimeTaskPoint'))
  await scrollTo('Spend 200 diamonds')
  expect(
    rows('rows')
      .slice(-2)
      .map((row) => row.includes('Claimed')),
  ).toEqual([true, true])
})

test('a timed task that was claimed says so, though the server tells of it after its answer', async () => {
  await play('veteran')
  await open(286)
  spoil('Task.MsgFinishTaskReq', 'lost')
  await tap(inside(goal(0), 'Claim'))
  const { id } = asked('Task.MsgFinishTaskReq')[0]!
  player.send('Task.MsgFinishTaskRsp', {})
  player.send('Task.MsgTaskUpdate', { list: [{ opt: 3, data: { id, value: 0 } }], completed: [id] })
  await seesNo(inside('Pass stage 50', 'Claim'))
})

test('the hunt shows its finest creature by the server’s clock, and leads to its ground', async () => {
  await play('veteran', { deviceAhead: 30 * DAY })
  await open(161)
  await sees('Umbrelle')
  await seesNo('This event has ended')
  await picture('great hunt')
  await tap('Go hunting')
  await sees('Moonlit wood', 'btnSearch')
  await tap(inside('hunting_catch_sys', 'btnBack'))
  await tap('Details')
  await until(() => views().includes('elves_system_details_sys'))
})
