import { expect, onTestFinished, test } from 'vitest'
import { clock, DAY, HOUR } from '../../sandbox/clock'
import { offered } from '../../sandbox/feature'
import { changeRole } from '../../sandbox/features/role/role'
import { DIAMONDS } from '../../sandbox/rewards'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  gains,
  inside,
  nth,
  open,
  picture,
  play,
  relogin,
  seconds,
  sees,
  seesNo,
  skip,
  slow,
  spoil,
  tap,
  tapOutside,
  texts,
  told,
  until,
  views,
} from '../play'
import { held, lit, playBeginner, row } from './events'

test.each([
  { way: 270, point: 'getSevenDayLoginRedPoint', claim: 'Activity.MsgWeekLoginRwdReq', afterGap: 5 },
  { way: 352, point: '_getContinuousLoginRedPoint', claim: 'Activity.MsgWeekLogin2RwdReq', afterGap: 4 },
] as const)('the calendar of way $way gives a gift for each day', async ({ way, point, claim, afterGap }) => {
  await play('veteran')
  await open(way)
  await sees('Days logged in: 3')
  await picture(`way ${way}`)
  const before = held(6051)
  await tap('Day 4')
  await sees('Rewards inside')
  await tap('ndCloseBtn')
  for (const day of [1, 2, 3]) {
    expect(lit(point)).toBe(true)
    slow(2)
    await tap(`Day ${day}`)
    await tap(`Day ${day}`)
    slow(0)
    await until(() => count('tick') === day)
    while (views().includes('common_reward_sys')) await tapOutside()
  }
  expect([held(6051) > before, lit(point), asked(claim).length]).toEqual([true, false, 3])
  await skip(DAY)
  await sees('Days logged in: 4')
  expect(lit(point)).toBe(true)
  await relogin({ away: () => clock.skip(2 * DAY) })
  await open(way)
  await sees(`Days logged in: ${afterGap}`)
})

test.each([
  ['the pass', 140],
  ['the power race', 268],
])('%s lasts until the end of the last day that it prints', async (_, way) => {
  await play('veteran', { usual: true })
  await skip(9 * DAY + 11 * HOUR)
  await open(way)
  await sees(/03\/13(\/2026)?$/)
  await closeAll()
  await skip(HOUR)
  await open(way)
  await told('This event isn’t on right now')
})

test('who comes on the world’s first day has all days of the holiday', async () => {
  await play('new', { usual: true, prepare: (trainer) => changeRole(trainer, { lv: 15 }) })
  await open(272)
  await sees('Day 1, with 6 to go')
})

const day = (number: number) => cell('days', number - 1)
const box = (index: number) => nth('chest', index)

test('the holiday shows the tasks of a day, and returns to today with each answer', async () => {
  await play('veteran')
  await open(272)
  await sees('Day 3, with 4 to go', inside(row(0), 'Check in'), inside(row(1), 'Spend 100 diamonds'))
  await picture('holiday')
  await tap(day(5))
  await told('Not open yet')
  await tap(day(2))
  await sees(inside(row(0), 'Claimed'), inside(row(2), 'Expired'))
  await picture('a day before')
  await tap(day(3))
  await tap('Check in')
  await sees(inside(row(0), 'Claimed'))
  expect(texts('txtClaimed')).toEqual(['x6'])
  expect(asked('Activity.MsgHolidaySignRwdReq')).toMatchObject([{ day: 3 }])
  await tap(day(1))
  await skip(DAY)
  await sees('Day 4, with 3 to go', inside(row(0), 'Check in'), inside(row(1), 'Not yet'))
})

test('a holiday box shows its reward once, when the server has opened it', async () => {
  await play('veteran')
  await open(272)
  await tap(box(1))
  await sees('Holiday chest', 'Blue stand-in')
  await picture('a box')
  await tap('ndCloseBtn')

  const before = held(DIAMONDS)
  spoil('Activity.MsgHolidayActiveRwdReq', 'refused')
  await tap(box(0))
  await told('That isn’t possible right now')
  spoil('Activity.MsgHolidayActiveRwdReq', 'late')
  await tap(box(0))
  await seconds(1)
  expect(count(gains)).toBe(0)
  await answer()
  await sees(inside('main_reward_tips', 'Diamonds'))
  await sees('Large tonic')
  expect(held(DIAMONDS) - before).toBe(50)
  await seesNo(gains)
  await skip(DAY)
  await sees('Day 4, with 3 to go')
  await seconds(0.6)
  expect(count(gains)).toBe(0)
})

test('a beginner has only today to sign in for, and can look at the prize creature', async () => {
  await playBeginner()
  await open(272)
  expect(lit('getlimitHolidaySignInRedPoint')).toBe(true)
  await tap('Check in')
  await sees(inside(row(0), 'Claimed'))
  expect(lit('getlimitHolidaySignInRedPoint')).toBe(false)
  await tap('Grovestag')
  await seconds(1)
  expect(views()).toContain('elves_system_details_sys')
})

test('a calendar of ten days is turned to the days between', async () => {
  const { rows } = offered('activities')[10354]!
  const days = rows.length
  rows.push(...[8, 9, 10].map((day) => ({ ...rows[0]!, cond: [...rows[0]!.cond.slice(0, -1), day] })))
  onTestFinished(() => void rows.splice(days))
  await play('veteran', { offCamera: true })
  await open(270)
  await sees('Day 1', 'Day 6', 'Day 10', '1/2')
  await seesNo('Day 7')
  await tap(inside('pages', 'on'))
  await sees('Day 7', 'Day 8', 'Day 9', 'Day 10')
  await seesNo('Day 6')
})

test('a holiday task whose row has no number leaves the page whole', async () => {
  await play('veteran')
  const today = zqx.NewStore.getData('ActHolidaySign').holidayInfo!.findLast(({ isOpen }) => isOpen)!
  const row = Config('task')![today.taskList[0]!.taskId]!
  const { param } = row
  onTestFinished(() => void Object.assign(row, { param }))
  Reflect.deleteProperty(row, 'param')
  await open(272)
  await sees('Check in')
})
