import { expect, onTestFinished, test, vi } from 'vitest'
import { offered } from '../../sandbox/feature'
import { DIAMONDS } from '../../sandbox/rewards'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  inside,
  nodeOf,
  open,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  show,
  slow,
  spoil,
  tap,
} from '../play'
import { held, holdRewards, row, topUp } from './events'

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

const PUMPKINS = 1110
const HUNT = 10158

/** The server tells that an event has other times now. */
function changeOfHunt() {
  const data = zqx.NewStore.getData('actListInfo').actDataList!.list.find(({ actId }) => actId === HUNT)!
  player.send('Activity.MsgActListUpdate', { list: [{ opt: 3, data }] })
}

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
  const arrive = holdRewards()
  await relogin()
  slow(3, { login: true })
  arrive()
  await open(GOLDEN_EGG)
  spoil('Activity.MsgOpenGoldenEggReq', 'late')
  await tap('Hit 1')
  await seconds(4)
  await tap('Hit 1')
  expect(asked('Activity.MsgOpenGoldenEggReq')).toHaveLength(1)
})

test('while the rewards are asked for anew, the events that have theirs can be claimed', async () => {
  await play('veteran')
  await topUp(600)
  holdRewards()
  changeOfHunt()
  await seconds(1)
  await open(65)
  await tap('Claim')
  expect(asked('Activity.MsgGetSumRechargeAwdReq')).toHaveLength(1)
})

test('the page of an event without rewards stays when another event changes', async () => {
  await play('veteran')
  const calls = offered('calls')
  const info = calls['Activity/GetActivityInfo']!
  onTestFinished(() => void Object.assign(calls, { 'Activity/GetActivityInfo': info }))
  calls['Activity/GetActivityInfo'] = (query, client) => {
    const { data, ...answer } = info(query, client) as { data: Record<string, unknown[]> }
    return { ...answer, data: Object.fromEntries(Object.entries(data).filter(([, rows]) => rows.length)) }
  }
  await relogin()
  await show('common_actlist_base', { btnId: 1182, chooseBtn: PUMPKINS })
  await seconds(1)
  const [page] = nodeOf('ndPage').children
  changeOfHunt()
  await seconds(2)
  expect(nodeOf('ndPage').children[0] === page).toBe(true)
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

test('news of another event in the same record free no claim whose answer is late', async () => {
  const [request, DAILY] = ['Activity.MsgGetSumRechargeAwdReq', 10215] as const
  await play('veteran')
  await topUp(600)
  await open(65)
  spoil(request, 'late')
  await tap('Claim')
  player.send('Activity.MsgDailyRechargeInfoUpdate', zqx.NewStore.getData('dRechargeUpInfo')[DAILY]!)
  await seconds(1)
  await tap('Claim')
  await answer()
  expect(asked(request)).toHaveLength(1)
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
