import { expect, test } from 'vitest'
import { give } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { held, tapButton } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  entries,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  seconds,
  sees,
  seesNo,
  show,
  spoil,
  tap,
  textOf,
  told,
  type,
  views,
} from '../play'
import { takeRewards } from './draws'

const HAMMER = 8380
const HIT = 'Activity.MsgOpenGoldenEggReq'

test('hammers are bought and swung, also with auto-buy, and the total enters the ranking', async () => {
  await play('veteran')
  await tapButton('Draws')
  await sees(inside('hammers', '3'))
  await picture('the egg')
  await tap('Hit 10')
  await told('Not enough hammers')

  const diamonds = held(1)
  await tap('hammers')
  await tap('ndAdd')
  await picture('buying hammers')
  await tap('Buy', { times: 2 })
  await sees(inside('hammers', '5'))
  expect(diamonds - held(1)).toBe(100)

  await tap('Hit 1')
  await tap('Hit 10')
  await picture('breaking', 0)
  await takeRewards()
  await seesNo(inside('btnTen', '300'))
  await tap('autoBuy')
  await sees(inside('btnTen', '4'), inside('btnTen', '300'))
  await picture('the price with what is bought')
  await tap('Hit 10')
  await takeRewards()
  expect(asked(HIT)).toEqual([
    { type: 1, autoBuy: false },
    { type: 2, autoBuy: true },
  ])
  expect(held(HAMMER)).toBe(0)

  await tap('Ranking')
  await sees(inside('own', '11'), inside('own', '9'))
  await picture('the ranking')
  await tap(cell('places', 0))
  expect(asked('OtherPeople.MsgOtherPeopleDataReq')).toHaveLength(1)
  await closeAll()
  await open(192)
  await sees('Grovestag')
  expect(entries('prizes')).toBe(11)
  await picture('the prizes')
})

test('auto-buy without diamonds leads to the shop, and sends nothing', async () => {
  await play('new', { prepare: (trainer) => changeRole(trainer, { lv: 10, gold: 499 }) })
  await open(194)
  await tap('Ranking')
  await sees('Unranked')
  await tap('ndCloseBtn')
  await tap('autoBuy')
  await tap('Hit 10')
  await sees(/diamonds/)
  expect(asked(HIT)).toEqual([])
})

test('who has hammers needs no diamonds to swing them, also with auto-buy', async () => {
  await play('veteran', { prepare: (trainer) => changeRole(trainer, { gold: 0 }) })
  await open(191)
  await tap('autoBuy')
  await tap('Hit 1')
  await takeRewards()
  await sees(inside('hammers', '2'))
})

test('a refused or failed hit frees the page and breaks nothing; a late answer is still shown', async () => {
  await play('veteran', { prepare: (trainer) => give(trainer, HAMMER, 10) })
  await open(191)
  spoil(HIT, 'refused')
  await tap('Hit 1')
  spoil(HIT, 'lost')
  await tap('Hit 1')
  player.send('Activity.MsgOpenGoldenEggRsp', { result: false, curItemNum: 13, rwdList: [] })
  await seconds(3)
  await seesNo('Rewards!')

  spoil(HIT, 'late')
  await tap('Hit 1')
  await tap('Hit 1')
  expect(asked(HIT)).toHaveLength(3)
  player.refuse()
  await answer()
  await takeRewards()
})

test.each([
  [{}, '123456', '9999'],
  [{}, '', '1'],
  [{}, '07', '1'],
  [{}, '2x', '1'],
  [{ limitCount: 20, curCount: 4 }, '9', '4'],
  [{ limitCount: 20, curCount: 0 }, '9', '1'],
  [{ limitCount: 20 }, '12345', '12345'],
])('the buy pop with %o makes "%s" %s', async (limit, typed, amount) => {
  await play('veteran')
  const bought: number[] = []
  const offer = { id: HAMMER, cost: { id: 2, count: '3' }, click: (count: number) => bought.push(count) }
  await show('hitGoldEgg_buyItem_pop', { ...offer, ...limit })
  await type('amount', typed)
  expect(textOf('costAmount')).toMatch(String(3 * Number(amount)).slice(0, 2))
  await tap('Buy')
  expect(bought).toEqual([Number(amount)])
  const staysOpen = 'curCount' in limit && !limit.curCount
  expect(views().includes('hitGoldEgg_buyItem_pop')).toBe(staysOpen)
})

test('a hit that is answered twice is paid once, and the page is free afterwards', async () => {
  await play('veteran')
  await open(191)
  spoil(HIT, 'doubled')
  await tap('Hit 1')
  await seconds(8)
  await sees(inside('hammers', '2'))
  while (views().includes('common_reward_sys')) await takeRewards()
  await tap('Hit 1')
  expect(asked(HIT)).toHaveLength(2)
})

test('the price of a hit goes by the hammers that the server counts', async () => {
  await play('new', { prepare: (trainer) => changeRole(trainer, { lv: 30 }) })
  await open(191)
  const colour = () => nodeOf(inside('btnOne', 'costAmount')).color
  const short = colour()
  player.send('Activity.MsgGoldenEggInfoRsp', { curItemNum: 5, totalConsume: 0 })
  await sees(inside('hammers', '5'))
  expect(colour()).not.toEqual(short)
})
