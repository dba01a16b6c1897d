import { expect, onTestFinished, test } from 'vitest'
import { DAY, HOUR, now } from '../../sandbox/clock'
import { offered } from '../../sandbox/feature'
import { windowOf } from '../../sandbox/features/activity/activities'
import { charge } from '../../sandbox/features/item/goods'
import { takePayment } from '../../sandbox/features/recharge/products'
import { DIAMONDS, rewards } from '../../sandbox/rewards'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  another,
  asked,
  cell,
  closeAll,
  inside,
  open,
  pay,
  picture,
  play,
  player,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  setClock,
  showCells,
  skip,
  spoil,
  tap,
  texts,
  told,
  views,
} from '../play'
import { held, lit, playBeginner, row, tapButton, topUp, turnTo } from './events'

test('a payment makes rows claimable on every page of top-ups, and the streak grows by the day', async () => {
  await playBeginner()
  await scrollTo('Events')
  await tap('Events')
  await turnTo('Single top-up')
  await tap(inside(row(0), 'Top up'))
  await tap('Handful')
  await pay()
  await closeAll()

  for (const [way, point, item, count] of [
    [67, 'getOnceRechargeRedPoint', 6051, 20],
    [65, 'getAccumulatedRechargeRedPoint', 6022, 20],
    [66, 'getLifeAccumulatedRedPoint', 6052, 2],
    [64, 'getDailyTiredFillingRedPoint', 6051, 5],
    [168, 'getPremiumGiftBagRedPoint', 6061, 1],
    [283, '_getContinuousrechargeRed', 6051, 10],
  ] as const) {
    const before = held(item)
    await open(way)
    await sees(inside(row(0), 'Claim'))
    await picture(`way ${way}`)
    expect(lit(point)).toBe(true)
    await tap('Claim')
    await seesNo('Claim')
    await scrollTo('Claimed')
    expect([held(item) - before, lit(point)]).toEqual([count, false])
    await closeAll()
  }

  await skip(DAY)
  await open(64)
  await sees(inside(row(0), '0/60'), inside(row(0), 'Top up'))
  await turnTo('Top-up streak')
  await sees('Days topped up: 1')
  await topUp(60)
  await sees('Days topped up: 2', inside('Day 2: top up 60 diamonds', 'Claim'))
})

test('claimable rows come first, and an answer about one row leaves the others', async () => {
  await play('veteran')
  await open(65)
  const awdStatus = [2, 0, 1, 1, 7, 7].map((status, i) => ({ pos: i + 1, status }))
  player.send('Activity.MsgDailyRechargeInfoUpdate', { actId: 10043, recharge: 0.99, awdStatus })
  await sees('0.99/1000')
  const goals = () => rows('rows').map((words) => String(words).match(/Top up (\d+)/)?.[1])
  expect(goals()).toEqual(['1000', '3000', '300', '60'])
  player.send('Activity.MsgDailySumCumSingleRsp', {
    actId: 10043,
    recharge: 5,
    awdStatus: [{ pos: 3, status: 2 }],
  })
  await sees('5/3000')
  expect(goals()).toEqual(['3000', '300', '60', '1000'])
  await tap('Not yet')
  expect(views()).not.toContain('shop_recharge_pop')
})

test('a state belongs to the row that it names, wherever it stands in its list', async () => {
  await play('veteran')
  const state = { pos: 3, status: 1 }
  await open(168)
  player.send('Activity.MsgValuePackRsp', { actId: 10335, recharge: 60, awdStatus: [state] })
  await tap('Claim')
  expect(asked('Activity.MsgValuePackAwdReq')).toEqual([{ pos: 3 }])
  await closeAll()

  await open(177)
  player.send('Activity.MsgRushRankUpdate', { rwdStatus: [{ ...state, cond: 65, count: 1, rankId: 0 }] })
  await tap('Claim')
  expect(asked('Activity.MsgRushPassRwdReq')).toEqual([{ pos: 3 }])
})

test('a whole list of states stands in the order of the rows, however it is numbered', async () => {
  await play('veteran', { offCamera: true })
  await open(67)
  const awdStatus = zqx.NewStore.getData('dRechargeUpInfo')[10042]!.awdStatus.map((_, pos) => ({
    pos,
    status: pos === 1 ? 1 : 0,
  }))
  player.send('Activity.MsgDailyRechargeInfoUpdate', { actId: 10042, recharge: 60, awdStatus })
  await tap('Claim')
  expect(asked('Activity.MsgGetSingleRechargeAwdReq')).toEqual([{ pos: 2 }])
})

test('the daily page counts down to midnight and then begins anew', async () => {
  await play('veteran')
  await setClock(3, '23:30')
  await open(64)
  await sees(/Time left: 0d 0h (29|30)m/)
  await skip(1800)
  await sees(/Time left: 0d 23h 59m/, inside(row(0), '0/60'))
})

test('spent diamonds earn the daily gifts and the cashback, also on a phone whose clock runs ahead', async () => {
  await play('veteran', { deviceAhead: 30 * DAY })
  await open(63)
  await sees('Spent today: 200')
  expect(texts(row(1))).not.toContain('Not yet')
  await picture('daily spending')
  charge(player, rewards([DIAMONDS, 800]))
  await sees('Spent today: 1000', inside(row(1), 'Claim'))
  spoil('Activity.MsgDailyConsumeRewardReq', 'refused')
  await tap(inside(row(0), 'Claim'))
  await told('That isn’t possible right now')
  await tap(inside(row(0), 'Claim'))
  await tap(inside('Spend 500 diamonds today', 'Claim'))
  await seesNo('Claim')
  expect(lit('getDailyConsumptionRedPoint')).toBe(false)
  await closeAll()

  await tapButton('Events')
  await turnTo('Cashback')
  await picture('cashback')
  const before = held(DIAMONDS)
  await tap(inside(row(0), 'Claim'))
  await tap(inside('Spend 1000 diamonds', 'Claim'))
  await seesNo('Claim')
  expect(asked('Activity.MsgCostRebateRwdReq')).toEqual([{ pos: 1 }, { pos: 2 }])
  expect([held(DIAMONDS) - before, lit('getConsumeActRedPoint')]).toEqual([120, false])
})

test('the lifetime gifts and the VIP bar count the same top-ups', async () => {
  await play('veteran')
  await topUp(300)
  for (const way of [66, 18]) {
    await open(way)
    await scrollTo('5300/10000')
    await sees('5300/10000')
    await closeAll()
  }
})

test('a group purchase waits for its buyers', async () => {
  await play('veteran')
  await open(183)
  await topUp(300)
  await tap(inside('37/50 buyers · Top up 300', 'Not yet'))
  await told('13 more trainers have to join first')
  expect(views()).not.toContain('shop_recharge_pop')
  await picture('group purchase')
  const before = held(DIAMONDS)
  await tap(inside(row(0), 'Claim'))
  await seesNo(inside(row(0), '37/10 buyers · Top up 60'))
  expect(held(DIAMONDS)).toBe(before + 30)
  await skip(2 * DAY)
  await tap(inside('61/50 buyers · Top up 300', 'Claim'))
  expect(asked('Activity.MsgActGroupBuyingRewardReq')).toEqual([{ pos: 1 }, { pos: 4 }])
})

test('another trainer’s top-up counts for the group purchase at once', async () => {
  await play('veteran')
  const { player: mila, ask } = another('Mila')
  ask('Activity.MsgActListReq', { roleId: 0 })
  await open(183)
  await sees(/^37\/50 buyers/)
  takePayment(mila, 103)
  await sees(/^38\/50 buyers/)
})

test('a reward opens its pop-up, a fragment or a creature its species', async () => {
  await play('veteran')
  await open(63)
  await tap(inside(row(0), cell('rowRewards', 1)))
  await sees('Coins', /Everyday money/)
  await picture('a reward')
  for (const title of ['Spend 500 diamonds today', 'Spend 4000 diamonds today']) {
    await closeAll()
    await open(63)
    await scrollTo(title)
    await scrollTo(inside(title, cell('rowRewards', 0)))
    await tap(inside(title, cell('rowRewards', 0)))
    await sees(inside('elves_system_details_sys', 'Glimmoth'))
  }
})

test('a fragment that is no creature’s opens no species', async () => {
  await play('veteran')
  const items = Config('item')!
  items[987_002] = { ...items[6022]!, type: 'CHIP', effectvalue: [30, 5] }
  await showCells('activity_itemicon_unit', [{ id: 987_002, count: 1 }])
  await tap('x1')
  await seconds(1)
  expect(views()).not.toContain('elves_system_details_sys')
})

test('the item cell writes counts, holdings and shortened amounts', async () => {
  await play('veteran')
  await showCells('activity_itemicon_unit', [
    { id: 2, count: 100_000 },
    { id: 2, count: 100_001 },
    { id: 6022, count: 600, isHave: true, upStar: true },
    { id: 1091, count: 1, canLook: true },
    { id: 987_654, count: 3 },
  ])
  await sees('x100000', 'x10.0001w', `${held(6022)}/600`)
  await seesNo('x3')
  await picture('cells')
  await tap('x1')
  await sees('Grovestag')
  expect(views()).toContain('limitActivities_show_pop')
})

test('the pages leave with their events, and the main screen stays usable', async () => {
  await play('veteran')
  await open(302)
  await sees('The more, the merrier!')
  await skip(11 * DAY)
  await seconds(2)
  expect(views()).not.toContain('common_actlist_base')
  expect(zqx.DataMgr.getDataInst('MainBtn').getOpenBtnIds([1113, 1178, 1040, 1039])).toEqual([1039])
})

test('after its event a goal that wasn’t reached leads to no payment', async () => {
  const event = offered('activities')[10042]!
  const { shownFor } = event
  onTestFinished(() => void Object.assign(event, { shownFor }))
  event.shownFor = 7
  await play('veteran')
  await open(67)
  await sees(inside(row(1), 'Top up'))
  await skip(windowOf(10042).end + HOUR - now())
  await tap(inside(row(1), 'Not yet'))
  await told('This event has ended')
})
