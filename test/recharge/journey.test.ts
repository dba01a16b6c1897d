import { expect, onTestFinished, test, vi } from 'vitest'
import { loop } from '#engine'
import { blank } from '../../sandbox/blank'
import { DAY, HOUR, MINUTE, now } from '../../sandbox/clock'
import { total } from '../../sandbox/deeds'
import { offered } from '../../sandbox/feature'
import { windowOf } from '../../sandbox/features/activity/activities'
import { takePayment } from '../../sandbox/features/recharge/products'
import { changeRole } from '../../sandbox/features/role/role'
import { host } from '../../src/config'
import { heldOf } from '../../src/mgrs/code_base/items'
import { zqx } from '../../src/zqx'
import { holdRewards, lit, playBeginner, tapButton } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  expectError,
  inside,
  open,
  pay,
  paying,
  picture,
  play,
  player,
  relogin,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  setClock,
  show,
  skip,
  slow,
  spoil,
  tap,
  texts,
  told,
  views,
} from '../play'

const diamonds = () => heldOf(1)

test('a package brings its diamonds twice the first time, and moves the VIP bar', async () => {
  await play('new')
  await tap('txtDiamond')
  await sees('VIP 0', '0/60', inside('Pile', 'Double'))
  await picture('diamonds')
  const before = diamonds()
  for (const outcome of ['cancel', 'fail'] as const) {
    await tap('Pile')
    await pay(outcome)
  }
  expect(diamonds()).toBe(before)

  await tap('Pile')
  await pay()
  await sees('VIP 2', '300/1000', 'Buy 700 more diamonds for VIP 3')
  player.send('VipSystem.MsgVipDataInfoRsp', { recharge: 1200, list: [] })
  await sees('1200/1000')
  await seesNo(/more diamonds/)
  await seesNo(inside('Pile', 'Double'))
  await tap('Pile')
  await pay()
  expect(diamonds()).toBe(before + 900)
  expect(total(player, 'paid')).toBe(10)

  await relogin()
  await open(18)
  await sees('600/1000', inside('Handful', 'Double'))
  await seesNo(inside('Pile', 'Double'))
})

test('three taps make one order; another one goes out only when the host has answered', async () => {
  await play('new')
  const pays = vi.spyOn(host, 'pay')
  await tap('txtDiamond')
  await tap('Pile', { times: 3, apart: 1 })
  await told('This payment is still under way')
  await picture('a payment under way', 0)
  expect(pays).toHaveBeenCalledOnce()
  await pay('fail')
  await told('The payment didn’t go through')
  await tap('Pile')
  expect(pays).toHaveBeenCalledTimes(2)
  pays.mockRestore()
})

test.each([
  ['the seven gifts', () => tapButton('Seven gifts'), '$5'],
  ['a festival pack', () => tapButton('Festival'), '$1'],
  ['the last pack of the day', () => open(18, { chooseNum: 2 }), inside('Picnic basket', '$1')],
  ['the growth fund', () => open(18, { rechargeId: 120 }), 'Growth fund'],
])('%s can be ordered anew after a failure, but not while it is on its way', async (_, go, price) => {
  await play('veteran')
  await go()
  await tap(price)
  await pay('fail')
  slow(5)
  await tap(price)
  await pay()
  await seconds(2)
  await tap(price)
  expect(paying()).toBeUndefined()
  await told('This payment is still under way')
  await picture('on its way', 0)
  await seesNo(price)
})

test('what is sold several times can be ordered anew at once, but not more often', async () => {
  await play('veteran')
  await open(18, { chooseNum: 2 })
  slow(5)
  for (let time = 0; time < 2; time++) {
    await tap(inside('Smith’s bundle', '$2'))
    await pay()
    await seconds(1)
  }
  await tap(inside('Smith’s bundle', '$2'))
  expect(paying()).toBeUndefined()
  await told('This payment is still under way')
  await sees(inside('Smith’s bundle', 'Sold out'))
})

test('what was paid for and never came can be ordered anew after a while', async () => {
  await play('veteran')
  const pays = vi.spyOn(host, 'pay').mockImplementation((_, done) => done({ result: true }))
  onTestFinished(() => pays.mockRestore())
  await tapButton('Seven gifts')
  await tap('$5', { times: 2, apart: 2 })
  await told('This payment is still under way')
  expect(pays).toHaveBeenCalledOnce()
  await skip(MINUTE)
  await seconds(10)
  await tap('$5')
  expect(pays).toHaveBeenCalledTimes(2)
})

test('a payment whose answer was lost has not failed, and what is sold once isn’t ordered again at once', async () => {
  await play('veteran', { offCamera: true })
  const pays = vi.spyOn(host, 'pay').mockRejectedValue(new Error('offline'))
  onTestFinished(() => pays.mockRestore())
  expectError('the page could not take a payment')
  await tapButton('Seven gifts')
  await tap('$5')
  await told('No answer came. See whether it worked before you try again')
  await seconds(2)
  await tap('$5')
  await told('This payment is still under way')
  expect(pays).toHaveBeenCalledOnce()
})

test('an app may keep a cancelled payment to itself: after a while the same is ordered anew', async () => {
  await play('new')
  const [{ init }, pays] = [host, vi.spyOn(host, 'pay').mockImplementation(() => {})]
  host.init = () => {}
  onTestFinished(() => {
    pays.mockRestore()
    host.init = init
  })
  await tap('txtDiamond')
  await tap('Pile')
  await seconds(2)
  expect(count('common_whirl_unit')).toBe(1)
  await seconds(29)
  expect(count('common_whirl_unit')).toBe(0)
  await tap('Pile')
  expect(pays).toHaveBeenCalledTimes(2)
  // The game stands still beneath the app's sheet.
  loop.pause()
  vi.advanceTimersByTime(31_000)
  loop.resume()
  await tap('Pile')
  expect(pays).toHaveBeenCalledTimes(3)
  // The first one's answer, which comes late, is none to the last.
  pays.mock.calls[0]![1]({ result: false })
  await tap('Pile')
  expect(pays).toHaveBeenCalledTimes(3)
  await seconds(31)
  pays.mock.lastCall![1]({ result: false })
  await told('The payment didn’t go through')
})

test('until the first charge its tiers show its multiplier in place of their own', async () => {
  await play('new')
  const [start, end] = [now() - DAY, now() + DAY]
  const data = {
    actId: 10227,
    uid: 10227,
    openTimeS: start,
    openTimeE: end,
    showTimeS: start,
    showTimeE: end,
    timeType: 1,
  }
  player.send('Activity.MsgActListUpdate', { list: [{ opt: 1, data }] })
  player.send('Activity.MsgFirstRechargeInfoRsp', blank('Activity.MsgFirstRechargeInfoRsp'))
  await seconds(1)
  await open(18)
  await sees(inside('Pouch', 'First top-up ×3'), inside('Pile', 'Double'))
  await picture('first charge')
  player.send('Activity.MsgFirstRechargeInfoRsp', { ...blank('Activity.MsgFirstRechargeInfoRsp'), status: 1 })
  await sees(inside('Pouch', 'Double'))
  await scrollTo(cell('packages', 6))
  await picture('gift package')
})

test('the world takes no payment for what it does not sell, or sells only once', async () => {
  await play('new')
  expect([999, 221, 221, 201, 201].map((id) => takePayment(player, id))).toEqual([
    false,
    true,
    false,
    true,
    false,
  ])
  expect(total(player, 'paid')).toBe(6)
})

test('everything costs whole dollars, and 100 at most', () => {
  const odd = Object.values(offered('products')).filter(
    ({ price }) => !(Number.isInteger(price) && price <= 100),
  )
  expect(odd).toEqual([])
})

test('the gift of a reached level is bought once; a higher one is refused', async () => {
  await play('new')
  await open(19)
  await sees('VIP 0 perks', 'ndDot')
  await seesNo('btnLower', 'Diamonds')
  await picture('VIP face')
  spoil('VipSystem.MsgBuyVipGiftReq', 'late')
  await tap('Buy')
  await tap('Buy')
  await answer()
  await seesNo('ndDot')
  await tap('Buy')
  await told('You’ve already bought this gift')
  await picture('bought', 3)
  await tap('btnHigher')
  await tap('Buy')
  await told('Your VIP level is too low')
  expect(asked('VipSystem.MsgBuyVipGiftReq')).toEqual([{ id: 0 }])
  expect(diamonds()).toBe(570)

  await tap('Top up')
  await sees('Diamonds', 'VIP 1 perks')
  await picture('gift tab', 3)
})

test('who is short for a gift is led to the diamonds; the highest level has a full bar', async () => {
  await play('new', { prepare: (player) => changeRole(player, { gold: 0, vip: 12 }) })
  await open(19)
  await sees('Highest level')
  for (let level = 0; level < 12; level++) await tap('btnHigher')
  await seesNo('btnHigher')
  await tap('Buy')
  await tap('Go')
  await sees('Handful')
})

test('the notice leads to the packs; one that is sold out goes last, and is back at midnight', async () => {
  await play('veteran')
  await setClock(6, '12:00')
  await tapButton('Sweet offers')
  await picture('sweet notice')
  await closeAll()
  await tapButton('Offers')
  await picture('notice')
  await tap('See the packs')
  await sees(inside('Picnic basket', 'Left: 1'), 'Was $3', /^Time left: 11:59:\d\d$/)
  await picture('packs')
  await tap('$1')
  await pay()
  await sees(inside(cell('packs', 0), 'Sold out'))
  await closeAll()
  await tapButton('Offers')
  await tap('See the packs')
  await sees(inside(cell('packs', 0), 'Smith’s bundle'))
  await scrollTo(cell('packs', 3))
  await sees(inside('Picnic basket', 'Sold out'))
  await picture('sold out', 3)
  await setClock(4, '00:00')
  await sees(inside('Picnic basket', 'Left: 1'), /^Time left: 23:59:\d\d$/)
})

test('the shop closes with the offer that it was opened for, and then has two tabs', async () => {
  await play('veteran')
  await setClock(0, '12:00')
  await tapButton('Packs')
  await sees('Picnic basket')
  await skip(10 * DAY)
  await seesNo('Daily packs')
  expect(views()).not.toContain('shop_recharge_pop')
  await closeAll()
  await open(18, { chooseNum: 2 })
  await sees('Handful')
  expect(rows('tabs')).toHaveLength(2)
})

test('a festival pack is paid for, then claimed; the festival takes its pop-up with it', async () => {
  await play('veteran')
  await tapButton('Festival')
  await sees('10× value', /^Ends in 9d/)
  await tap('$1')
  await pay()
  await tap('$5')
  await pay()
  expect(lit('_getVelkariFestvalRedPoint')).toBe(true)
  const before = diamonds()
  spoil('Activity.MsgGetActRechargeItemShopTwoReq', 'lost')
  await tap('Claim')
  await seconds(10)
  await told(/^No answer came/)
  spoil('Activity.MsgGetActRechargeItemShopTwoReq', 'refused')
  await tap('Claim')
  await tap('Claim')
  await sees(inside(cell('packs', 0), 'Claimed'), inside(cell('packs', 1), 'Claim'), '$10')
  expect(diamonds()).toBe(before + 180)
  await picture('festival', 3)
  await skip(10 * DAY)
  await seconds(6)
  expect(views()).not.toContain('velkariFestival_pop')
})

test('the answer to the claim of one festival pack changes no other', async () => {
  await play('veteran')
  await open(332)
  for (const price of ['$1', '$5']) {
    await tap(price)
    await pay()
  }
  await tap(inside(cell('packs', 0), 'Claim'))
  player.send('Activity.MsgGetActRechargeItemShopTwoRsp', { buyStatus: [{ key: 1, status: 2, count: 1 }] })
  for (const _ of ['at once', 'opened anew']) {
    await sees(inside(cell('packs', 0), 'Claimed'), inside(cell('packs', 1), 'Claim'), '$10')
    await closeAll()
    await open(332)
  }
})

test('the seven gifts are paid for once and claimed day by day; then pop-up and button go', async () => {
  await play('veteran')
  await tapButton('Seven gifts')
  await picture('unpaid')
  await tap('$5')
  expect(paying()).toBe(221)
  await pay()
  await tap('Claim')
  await tap('Claim')
  await told('Come back tomorrow')
  await skip(2 * DAY)
  await tap('Claim')
  expect(asked('Activity.MsgActRechargeSignReq').at(-1)).toEqual({ type: 2, key: 3 })
  expect([count('ndClaimed'), count('ndReady')]).toEqual([2, 1])
  await picture('under way', 3)
  await tap('Claim')
  const creatures = heldOf(1111)
  for (let day = 4; day <= 7; day++) {
    await skip(DAY)
    await tap('Claim')
  }
  expect(heldOf(1111)).toBe(creatures + 1)
  expect(views()).not.toContain('twistEggDiscount_pop')
  expect(zqx.DataMgr.getDataInst('MainBtn').getBtnOpen(1230)).toBe(false)

  await show('twistEggDiscount_pop')
  expect(texts()).not.toContain('Day 1')
})

test.each([
  ['seven gifts are no longer sold, though their page stays', 10407, 351, undefined],
  ['festival packs are sold as long as their page stays', 10387, 332, 212],
])('after their event the %s', async (_, id, way, order) => {
  const event = offered('activities')[id]!
  const { shownFor = 0 } = event
  onTestFinished(() => void Object.assign(event, { shownFor }))
  event.shownFor = 7
  await play('veteran')
  await open(way)
  await skip(windowOf(id).end + HOUR - now())
  await tap('$5')
  expect(paying()).toBe(order)
  if (order) expect(await pay()).toBe(true)
  else await told('This event has ended')
})

test('what is sold once is on sale only after the server has told that the player lacks it', async () => {
  await playBeginner()
  const release = holdRewards()
  takePayment(player, 120)
  await relogin()
  await open(18, { rechargeId: 120 })
  await sees('packages')
  await seesNo('Growth fund', 'Lifetime card')
  release()
  await scrollTo('Lifetime card')
  await seesNo('Growth fund')
})

test('who has paid for the seven gifts orders none before the server has told of them', async () => {
  await play('veteran')
  takePayment(player, 221)
  spoil('Activity.MsgActRechargeSignReq', 'late')
  await relogin()
  await tapButton('Seven gifts')
  await sees('Day 7')
  await seesNo('$5')
  await answer()
  await tap('Claim')
})

test('the seven gifts are sold also when the login’s question about them was refused', async () => {
  await play('veteran')
  spoil('Activity.MsgActRechargeSignReq', 'refused')
  await relogin()
  await tapButton('Seven gifts')
  await sees('$5')
})
