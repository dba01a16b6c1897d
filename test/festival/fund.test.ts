/*
 * Plays the lantern fund, whose free rewards follow the activity points and whose premium ones
 * need a top-up of 300 and an activation. Claims are measured as differences in diamonds (1) and
 * coins (2), and the red mark must be lit exactly when something can be claimed or activated. Some
 * states are sent by hand to reach values that a normal journey does not.
 */
import { expect, onTestFinished, test } from 'vitest'
import { DAY, HOUR, now } from '../../sandbox/clock'
import { offered } from '../../sandbox/feature'
import { windowOf } from '../../sandbox/features/activity/activities'
import { fromTheMiddle } from '../../src/view/festival/fund'
import { held, lit, tapButton, topUp } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  inside,
  open,
  picture,
  play,
  player,
  seconds,
  sees,
  seesNo,
  show,
  skip,
  spoil,
  tap,
  told,
  views,
} from '../play'

const CLAIM = 'Activity.MsgGetActYXFundRwdReq'
const ACTIVATE = 'Activity.MsgActYXFundReq'
const isLit = () => lit('getLanternFestivalFundRedPoint')

test('the fund pays what is reached, and after a top-up its premium rewards too', async () => {
  await play('veteran')
  expect(isLit()).toBe(true)
  await tapButton('Lantern fund')
  await sees('100 / 100', '100 / 120')
  await picture('mid-track')
  const [diamonds, coins] = [held(1), held(2)]
  spoil(CLAIM, 'late')
  await tap('Claim all')
  await tap('Claim all')
  await answer()
  await sees(inside(cell('levels', 4), 'Claimed'))
  // The free rewards are coins alone. Diamonds stay the same until the premium rewards are
  // activated.
  expect([asked(CLAIM).length, held(1) - diamonds, held(2) - coins, isLit()]).toEqual([1, 0, 15_000, false])
  await tap('Claim all')
  await told('Nothing to claim')

  await tap('Activate')
  await sees(/60 \/ 300/)
  await picture('activation')
  await tap('btnActivate')
  // With 60 of 300 the button leads to the shop and no activation is sent.
  expect([views().at(-1), asked(ACTIVATE)]).toEqual(['shop_recharge_pop', []])
  await topUp(300)
  await closeAll()
  expect(isLit()).toBe(true)

  // The same in its other dress.
  await show('loveFund_pop')
  await tap('Activate')
  spoil(ACTIVATE, 'refused')
  await tap('btnActivate')
  await tap('btnActivate')
  await seesNo('Activate', 'spLock')
  const before = held(1)
  await tap('Claim all')
  // The premium rewards of levels whose free part was claimed before are still paid, all in one
  // claim.
  expect([held(1) - before, isLit()]).toEqual([380, false])
  await seconds(4)
  await picture('activated and claimed')

  await skip(DAY)
  await sees('120 / 120')
  expect(isLit()).toBe(true)
})

test.each([
  [0, false, '0 / 20'],
  [999, true, '200 / 200'],
])('%i points light stars (%s) and show "%s"', async (actPoint, stars, progress) => {
  await play('veteran')
  // Leaves the page without its state. Until one arrives, neither button may open a window or send
  // a claim.
  spoil('Activity.MsgGetActYXFundInfoReq', 'lost')
  await open(313)
  await tap('Activate')
  await tap('Claim all')
  expect([views(), asked(CLAIM)]).toEqual([['lanternFestivalFund_pop'], []])
  player.send('Activity.MsgGetActYXFundInfoRsp', { actPoint, rwdStatus: [], fundStatus: 0 })
  // Points beyond the last level are shown as that level: 999 reads 200 / 200.
  await sees(progress)
  expect(count('ndStar') > 0).toBe(stars)
  await tap('Activate')
  await sees(/: 0 \/ 300/)
  expect(isLit()).toBe(false)
  // The same state with 300 diamonds topped up; the possible activation alone lights the mark.
  player.send('Activity.MsgGetActYXFundInfoRsp', { actPoint, rwdStatus: [], fundStatus: 0, diamonds: 300 })
  await seconds(0.5)
  expect(isLit()).toBe(true)
})

test('after the festival nobody tops up for its fund', async () => {
  const fund = offered('activities')[10376]!
  const { shownFor } = fund
  // The activity is changed in place, so its old value is put back even if the test fails.
  // Otherwise later tests would meet the longer display time.
  onTestFinished(() => void Object.assign(fund, { shownFor }))
  fund.shownFor = 7
  await play('veteran')
  await skip(windowOf(10376).end + HOUR - now())
  await closeAll()
  await open(313)
  await tap('Activate')
  await tap('btnActivate')
  await told('This event has ended')
  expect(views()).not.toContain('shop_recharge_pop')
})

test('premium rewards are summed and spread from the middle', () => {
  const rewards = [[1, 2], [3, 1], [4], [5]].map((ids) => ids.map((id) => ({ id, count: 10 })))
  // Reward 1 occurs twice and is summed to 20. The first id takes the middle, and the next ones go
  // right and left in turn: 2, 3, 4, 5.
  expect(fromTheMiddle(rewards).map(({ id, count }) => `${id}×${count}`)).toEqual([
    '5×10',
    '3×10',
    '1×20',
    '2×10',
    '4×10',
  ])
})
