import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { bags } from '../../sandbox/features/item/bag'
import { charge, give } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { passStages } from '../../sandbox/features/stages/stages'
import { DIAMONDS, rewards } from '../../sandbox/rewards'
import { termsOf } from '../../src/view/activity/investment'
import {
  answer,
  asked,
  cell,
  count,
  inside,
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
  slow,
  spoil,
  tap,
  told,
} from '../play'
import { held, lit, playBeginner, row, topUp, turnTo } from './events'

const VOUCHER = 1610201
const offer = (index: number) => inside(cell('offers', index), 'Trade')

test('the free vouchers of the day buy goods, and only a good answer says that they were spent', async () => {
  await playBeginner()
  await open(79)
  await picture('top-up bonus')
  await tap(inside('Today’s free gift', 'Claim'))
  await sees('My points: 10')
  expect(lit('getDailyRechargeRedPoint')).toBe(false)
  await tap('Shop')
  await picture('voucher shop')
  await tap(offer(1))
  await told('Not enough points')
  expect(asked('Activity.MsgExchangePropReq')).toEqual([])

  spoil('Activity.MsgExchangePropReq', 'refused')
  await tap(offer(0))
  await told('That isn’t possible right now')
  expect(count('Spent')).toBe(0)

  bags.mapBag.add(player, { id: VOUCHER, count: 15 })
  await sees('My points: 25')
  const before = held(6022)
  spoil('Activity.MsgExchangePropReq', 'late')
  await tap(offer(1))
  await tap(offer(0))
  await answer()
  await sees(inside('Spent', 'Bonus points'), 'My points: 5')
  expect([held(6022) - before, asked('Activity.MsgExchangePropReq').length]).toEqual([30, 2])
})

test('an investment needs a top-up and its price, and then pays day by day', async () => {
  await play('new', { deviceAhead: 30 * DAY, prepare: (trainer) => changeRole(trainer, { lv: 30, gold: 0 }) })
  await open(98)
  await picture('investment')
  await tap('Invest')
  await told('Top up first to unlock the investment')
  await topUp(60)
  await tap('Invest')
  await told('Not enough diamonds')
  give(player, DIAMONDS, 1000 - held(DIAMONDS))
  await seconds(1)
  await tap('Invest')
  await sees(inside('btnInvest', 'Claim'))
  expect([held(DIAMONDS), lit('getLimitedInvestmentRedPoint')]).toEqual([320, true])
  await picture('invested')
  await tap(inside('btnInvest', 'Claim'))
  await tap(inside(row(0), 'Claim'))
  await sees(inside('btnInvest', 'Claimed'), inside(row(0), 'Claimed'), inside(row(1), 'Not yet'))
  await seesNo('680')
  expect([held(DIAMONDS), lit('getLimitedInvestmentRedPoint')]).toEqual([720, false])
  await skip(DAY)
  await sees(inside(row(1), 'Claim'))
})

test('after the last investing day nobody is asked to pay for it', async () => {
  await play('new', { prepare: (trainer) => changeRole(trainer, { lv: 30, gold: 0 }) })
  await skip(5 * DAY)
  await open(98)
  await sees('It’s too late to invest')
  await seesNo(/^Top up .* to invest$/)
  await picture('too late to invest')
  await tap('Invest')
  await told('It’s too late to invest')
  await topUp(60)
  await tap('Invest')
  await told('It’s too late to invest')
  expect(asked('Activity.MsgLimitInvestReq')).toEqual([])
})

test('the first row of the tier gives the days, its last the need, and values may be texts', () => {
  const conds = [
    [1, 0],
    ['2', '1', '500', '3'],
    [2, 2, 9000, 9],
    [2, 1, 600, 5],
    [0, -1],
    [0, '-1'],
  ]
  const table = conds.map((cond, i) => ({ key: i + 1, cond, reward: [{ type: 'Item', id: i, count: 1 }] }))
  expect(termsOf(table, 1, 0, 9 * DAY)).toEqual({
    need: 600,
    showcase: table[5]!.reward,
    investing: [0, 2 * DAY],
    claiming: [3 * DAY, 9 * DAY],
  })
  expect(termsOf(table, 3, 0, 9 * DAY)).toMatchObject({ need: 0, investing: [0, -DAY] })
})

test('a row of the divine beast is traded until it is sold out', async () => {
  await play('veteran')
  await open(184)
  await sees('Umbrelle', 'My points: 200')
  await picture('divine beast')
  await tap(inside(row(0), 'Trade'))
  await told('Not enough points')
  await tap(inside(row(1), 'Trade'))
  await tap('Cancel')
  for (const left of [100, 0]) {
    expect(lit('getlimitGodBeastRedPoint')).toBe(true)
    await tap(inside(row(1), 'Trade'))
    await tap('OK')
    await sees(`My points: ${left}`)
  }
  charge(player, rewards([DIAMONDS, 299]))
  await sees('My points: 299', inside(row(1), 'Traded 2/2'))
  await tap(inside(row(1), 'Sold out'))
  await told('Already claimed')
  expect([asked('Activity.MsgGetExcRwdReq').length, lit('getlimitGodBeastRedPoint')]).toEqual([2, false])
})

test('new points that come before the answer don’t free the trade', async () => {
  await play('veteran')
  await open(184)
  slow(5)
  charge(player, rewards([DIAMONDS, 50]))
  await seconds(3)
  await tap(inside(row(1), 'Trade'))
  await tap('OK')
  await sees('My points: 250')
  await tap(inside(row(1), 'Trade'))
  await seesNo('OK')
  await sees('My points: 150')
  await tap(inside(row(1), 'Trade'))
  await sees('OK')
})

test('signing in earns rebate points once a day, and a price may take the last of them', async () => {
  await play('veteran')
  await open(285)
  await picture('super rebate')
  await tap(inside(row(0), 'Trade'))
  await told('Not enough rebate points')
  await tap('Check in')
  await sees('My points: 100')
  await tap('Checked in')
  await told('You’ve already checked in today')

  spoil('Activity.MsgGetSuperRebateRwdReq', 'late')
  await tap(inside(row(0), 'Trade'))
  await tap(inside(row(0), 'Trade'))
  await answer()
  await sees('My points: 60', inside(row(0), '1 left'))
  expect(lit('getSuperRebateRedPoint')).toBe(true)
  await tap(inside(row(0), 'Trade'))
  await tap(inside(row(0), 'Sold out'))
  await told('Purchase limit reached')

  give(player, 23, 80)
  await sees('My points: 100')
  expect(lit('getSuperRebateRedPoint')).toBe(false)
  await tap(inside(row(1), 'Trade'))
  await sees('My points: 0')
  await skip(DAY)
  await sees('Check in')
})

test('the first to clear a stage claim a gift, and everybody sees who they are', async () => {
  await play('veteran')
  await scrollTo('Perks')
  await tap('Perks')
  await turnTo('Stage gifts')
  const before = held(DIAMONDS)
  for (const at of [0, 1]) await tap(inside(row(at), 'Claim'))
  await sees(inside(row(1), 'Claimed'), inside(row(1), 'See who'))
  expect([held(DIAMONDS) - before, lit('getPassRewardRedPoint')]).toEqual([150, false])
  passStages(player, 65)
  await sees(inside(row(2), 'Claim'))
  await picture('trailblazers')

  await scrollTo('Race to clear stage 100')
  await tap(inside(row(5), 'See who'))
  await sees('Nobody is ranked yet')
  await tap('ndCloseBtn')
  await scrollTo('Race to clear stage 10')
  await tap(inside(row(0), 'See who'))
  await sees(inside(cell('places', 3), /^\d{4}-\d\d-\d\d \d\d:\d\d$/))
  await picture('who cleared it')

  const [{ type = 0 } = {}] = asked('RankList.MsgGetRankListReq').slice(-1)
  const list = ['Ann', '', '', 'Dot'].map((name, i) => ({ roleId: 7 + i, name, head: 1, rankValue: [] }))
  player.send('RankList.MsgGetRankListRsp', { type, list })
  await sees('Dot')
  expect(rows('places')).toEqual([['Ann'], ['4', 'Dot']])
})
