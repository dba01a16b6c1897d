import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { changeRole } from '../../sandbox/features/role/role'
import type { State } from '../../src/newReducer'
import { everyDayGoals, packs } from '../../src/view/holiday/offers'
import { zqx } from '../../src/zqx'
import { held, lit, playBeginner, row, topUp } from '../activity/events'
import {
  asked,
  cell,
  count,
  inside,
  open,
  picture,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  seesNo,
  showCells,
  skip,
  slow,
  spoil,
  tap,
  told,
  until,
} from '../play'

const SHELL = 8488
const requests = () => asked('Activity.MsgGetFestivalWelfareRwdReq')

test('the day’s gifts and a task are claimed; other days keep the tab, and later ones wait', async () => {
  await play('veteran')
  await scrollTo('Holiday')
  await sees(inside('Holiday', 'rpNode'))
  await tap('Holiday')
  await sees('Day 3', 'Topped up: 60')
  await picture('daily gifts')
  await tap(inside('A gift for dropping by', 'Claim'))
  await sees(inside(row(0), 'Claimed'))
  await tap(inside('Top up 60 diamonds', 'Claim'))
  await topUp(300)
  await sees(inside(row(1), '300 / 300'), inside(row(2), '360 / 600'))
  await tap(inside(row(1), 'Claim'))

  await tap(inside('tabs', 'Tasks'))
  await sees('25% done', '1 / 4')
  await seconds(4)
  await picture('holiday tasks')
  expect(lit('getHolidayWelfareRedPoint')).toBe(true)
  await tap(inside('Spend 100 diamonds', 'Claim'))
  await until(() => !lit('getHolidayWelfareRedPoint'))
  expect(held(SHELL)).toBe(25 + 10 + 20 + 50 + 15)

  await tap(cell('days', 3))
  await told('That day hasn’t come yet')
  await tap(cell('days', 0))
  await sees('Day 1', '25% done')
  await tap('Daily gifts')
  await sees(inside('Top up 60 diamonds', 'Expired'))
  await skip(DAY)
  await tap(cell('days', 3))
  await sees('Day 4')
  await tap('btnHelp')
  await sees('Seven days by the sea')
  await picture('holiday rules')
})

test('the first answer alone decides the button’s red point', async () => {
  await play('veteran')
  await scrollTo('Holiday')
  await seconds(10)
  const stored = structuredClone(zqx.NewStore.getData('FestivalWelfareData'))
  const record = { unLockDay: 1, ...(stored as State<'FestivalWelfareData'>) }
  player.send('Activity.MsgGetFestivalWelfareRsp', { ...record, dailyData: [], taskData: [] })
  await seesNo(inside('Holiday', 'rpNode'))
  player.send('Activity.MsgGetFestivalWelfareRsp', record)
  await sees(inside('Holiday', 'rpNode'))
})

test('an exchange runs up to its limit, and only a good answer names what was spent', async () => {
  await play('veteran')
  await open(278)
  await tap('Shell trade')
  await sees('Holiday shells: 25')
  await picture('exchange')
  spoil('Activity.MsgGetFestivalWelfareRwdReq', 'refused')
  await tap(inside(row(0), 'Trade'))
  await told('That isn’t possible right now')
  expect(count('Spent')).toBe(0)
  await tap(inside(row(2), 'Trade'))
  await sees(inside('Spent', 'Whetstone'), inside(row(2), '(1/3)'))
  expect(count('Spent')).toBe(1)

  await tap(inside(row(0), 'Trade'))
  await sees('(1/2)')
  await tap(inside(row(0), 'Trade'))
  await sees(inside(row(0), '(2/2)'), inside(row(0), 'Sold out'), 'Holiday shells: 0')
  await tap(inside(row(0), 'Sold out'))
  await told('Sold out')
  await tap(inside('(1/3)', 'Trade'))
  await told('You don’t have enough to trade')
  expect(requests()).toHaveLength(4)
})

test('a pack is bought once, and goes last when the list is opened anew; one that is too dear leads to the shop', async () => {
  await playBeginner()
  changeRole(player, { gold: 100 })
  await open(278)
  await tap('Packs')
  await tap(inside(row(0), 'Buy'))
  await sees(inside(row(0), 'Bought'), 'Diamonds: 40')
  await tap(inside('tabs', 'Tasks'))
  await tap('Packs')
  await sees(inside(row(3), 'Bought'))
  await seconds(4)
  await picture('packs')
  await tap(inside(row(0), 'Buy'))
  await sees(/Not enough diamonds/)
  expect(requests()).toHaveLength(1)
})

test('the diamonds above the packs are those that the trainer has', async () => {
  await play('veteran')
  await open(278)
  await tap('Packs')
  changeRole(player, { gold: 5 })
  await sees('Diamonds: 5')
})

test('a pack names its former price only if it has one', async () => {
  await play('veteran')
  const pack = { row: { reward: [{ id: SHELL, count: 1 }] }, price: 60, bought: false }
  await showCells('holidayWelfare_gifts_view_item_unit', [
    { ...pack, former: 80 },
    { ...pack, former: 0 },
  ])
  expect(count('Was')).toBe(1)
})

test('rows are ordered by their statuses, whatever the server leaves out', () => {
  const rows = [1, 2, 3, 4, 5].map((key) => ({ key, cond: [], reward: [] }))
  const states = (...statuses: number[]) => statuses.map((status, i) => ({ cond: i + 1, status }))
  const keys = (entries: { row: { key: number } }[]) => entries.map(({ row }) => row.key)
  const dailyData = [{ day: 1, recharge: 6480, rwdData: states(2, 3, 2, 1) }]
  const goals = everyDayGoals(rows, { dailyData }, 1)
  expect([keys(goals), goals[0]?.value]).toEqual([[1, 4, 5, 3, 2], 64.8])
  expect(keys(packs(rows, { shopData: [{ day: 1, rwdData: states(2, 0, 1) }] }, 1))).toEqual([3, 4, 5, 1])
})

test('a day of which the server has told nothing yet gets its news', async () => {
  await play('veteran')
  await open(278)
  const record = structuredClone(zqx.NewStore.getData('FestivalWelfareData')) as State<'FestivalWelfareData'>
  player.send('Activity.MsgGetFestivalWelfareRsp', {
    unLockDay: 1,
    ...record,
    exchangeData: [],
    shopData: [],
  })
  await tap('Packs')
  await tap(inside(row(0), 'Buy'))
  await sees(inside(row(0), 'Bought'))
})

test('a claim is awaited though another gift becomes ready meanwhile', async () => {
  await play('veteran')
  await open(278)
  slow(3)
  await topUp(300)
  await tap(inside('Top up 60 diamonds', 'Claim'))
  await sees(inside('Top up 300 diamonds', 'Claim'))
  await tap(inside('Top up 60 diamonds', 'Claim'))
  await sees(inside('Top up 60 diamonds', 'Claimed'))
  expect(requests()).toHaveLength(1)
})
