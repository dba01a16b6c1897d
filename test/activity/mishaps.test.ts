import { expect, onTestFinished, test, vi } from 'vitest'
import { DIAMONDS } from '../../sandbox/rewards'
import { zqx } from '../../src/zqx'
import {
  asked,
  cell,
  inClient,
  inside,
  open,
  play,
  reconnect,
  seconds,
  sees,
  slow,
  spoil,
  tap,
} from '../play'
import { held, row, topUp } from './events'

const GOLDEN_EGG = 191

/** What takes a price, with the way to its button. */
const PURCHASES = [
  { way: 98, taps: [], buy: 'Invest', request: 'Activity.MsgLimitInvestReq', item: DIAMONDS, price: 680 },
  {
    way: 278,
    taps: ['Shell trade'],
    buy: inside(row(2), 'Trade'),
    request: 'Activity.MsgGetFestivalWelfareRwdReq',
    item: 6022,
    price: 30,
  },
  {
    way: 140,
    taps: ['Buy levels'],
    buy: 'Buy',
    request: 'Activity.MsgActPassCardBuyLvReq',
    item: DIAMONDS,
    price: 60,
  },
  {
    way: 140,
    taps: ['tabShop'],
    buy: inside(cell('goods', 5), 'Buy'),
    request: 'Activity.MsgActPassCardGetGoodsReq',
    item: DIAMONDS,
    price: 280,
  },
] as const

async function goTo({ way, taps }: (typeof PURCHASES)[number]) {
  await play('veteran')
  await open(way)
  for (const target of taps) await tap(target)
}

test.each(PURCHASES)('a doubled answer to $request tells of the price once', async (purchase) => {
  await goTo(purchase)
  const telling = vi.spyOn(zqx.ViewMgr.notices, 'add')
  onTestFinished(() => telling.mockRestore())
  spoil(purchase.request, 'doubled')
  await tap(purchase.buy)
  await sees('Spent')
  await seconds(1)
  const told = telling.mock.calls.filter(([{ teller }]) => teller.name === 'main_consume_tips')
  expect(told).toHaveLength(1)
})

test('a page that is made anew when its prizes come forgets no request', async () => {
  await play('veteran')
  slow(3, { login: true })
  await inClient((client) => client.DataMgr.getDataInst('Active').updateAct())
  await open(GOLDEN_EGG)
  spoil('Activity.MsgOpenGoldenEggReq', 'late')
  await tap('Hit 1')
  await seconds(4)
  await tap('Hit 1')
  expect(asked('Activity.MsgOpenGoldenEggReq')).toHaveLength(1)
})

/** What only gives. */
const CLAIMS = [
  { way: 65, take: 'Claim', request: 'Activity.MsgGetSumRechargeAwdReq' },
  { way: 87, take: 'Claim', request: 'Activity.MsgLevelBonusRwdReq' },
  { way: 169, take: 'Claim', request: 'Activity.MsgActWealCardRewardReq' },
  { way: 177, take: 'Claim', request: 'Activity.MsgRushPassRwdReq' },
  { way: 185, take: row(3), request: 'Activity.MsgActDailySignReq' },
  { way: 272, take: 'Check in', request: 'Activity.MsgHolidaySignRwdReq' },
] as const

test.each(CLAIMS)('a second tap on a late $request asks for nothing', async ({ way, take, request }) => {
  await play('veteran')
  await topUp(600)
  await open(way)
  slow(3)
  await tap(take)
  await seconds(1)
  await tap(take)
  await seconds(7)
  expect(asked(request)).toHaveLength(1)
  slow(0)
})

test.each(PURCHASES)('a lost $request is paid once, however often it is tapped', async (purchase) => {
  const { request, buy, item, price } = purchase
  await goTo(purchase)
  const before = held(item)
  spoil(request, 'lost')
  await tap(buy)
  await tap(buy)
  expect(asked(request)).toHaveLength(1)
  await reconnect()
  await seconds(3)
  // Only a request that has an answer of its own is sent again by itself.
  if (asked(request).length === 1) await tap(buy)
  await seconds(1)
  expect(before - held(item)).toBe(price)
})
