import { expect, onTestFinished, test, vi } from 'vitest'
import { blank } from '../../sandbox/blank'
import { clock, DAY, HOUR, MINUTE } from '../../sandbox/clock'
import { PRIZE } from '../../sandbox/features/activity/prizes'
import { hasRoomFor } from '../../sandbox/features/bag/pages'
import { bags } from '../../sandbox/features/item/bag'
import { globals } from '../../src/global'
import type { Role } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { held, tapButton } from '../activity/events'
import {
  asked,
  closeAll,
  heard,
  inside,
  pay,
  picture,
  play,
  player,
  reconnect,
  relogin,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  skip,
  tap,
  textOf,
  told,
  type,
  until,
  views,
} from '../play'

test('after the login the report, the sign-in and the discount notice open in turn, each once', async () => {
  globals.openDiscountPop = false
  await play('veteran', { popUps: true })
  await sees('09:30:00', '570', inside('gains', 'Supplies ×1'))
  await seesNo('No room for')
  await picture('report')
  await tap('OK')
  const seen: string[] = []
  for (let round = 0; round < 8; round++) {
    await seconds(2)
    seen.push(...views())
    await closeAll()
  }
  const mine = ['offline_sys', 'common_actlist_base', 'discountShop_pop']
  expect(seen.filter((name) => mine.includes(name))).toEqual(mine.slice(1))
})

test('only what a full bag has no room for stays behind', async () => {
  await play('veteran', {
    prepare(player) {
      const tonics = bags.mapBag.free(player, PRIZE.tonic)
      for (const stack of tonics) bags.mapBag.take(player, stack)
      while (hasRoomFor(player, PRIZE.tonic)) bags.mapBag.add(player, { id: PRIZE.stardust })
    },
  })
  await relogin({ popUps: true, away: () => clock.skip(2 * HOUR) })
  await sees(inside('losses', 'Supplies ×1'))
  expect(held(PRIZE.tonic)).toBe(0)
})

test('what the report tells was paid, and a short break has none', async () => {
  await play('veteran')
  const before = held(2)
  await relogin({ popUps: true, away: () => clock.skip(2 * HOUR) })
  await sees('02:00:00')
  expect(held(2) - before).toBe(Number(textOf('txtCoins')))
  expect(held(2)).toBeGreaterThan(before)
  await relogin({ popUps: true })
  await sees('Daily Check-in')
})

test('who has passed no stage yet hears nothing of battles won meanwhile', async () => {
  await play('new')
  await relogin({ popUps: true, away: () => clock.skip(2 * HOUR) })
  await seconds(2)
  await seesNo('While you were away')
})

async function report(of: Partial<Role.MsgLogoutInfoRsp>) {
  player.send('Role.MsgLogoutInfoRsp', { ...blank('Role.MsgLogoutInfoRsp'), ...of })
  await seconds(0.1)
  await show('offline_sys')
}

test.each([
  [125, '02:05', '2'],
  [DAY - 1, '23:59:59', '1439'],
  [90_000, '24:00:00', '1500'],
])('%i seconds away read %s', async (lastlogout, time, minutes) => {
  await play('new')
  await report({ lastlogout })
  expect([textOf('txtAway'), textOf('txtMinutes'), textOf('txtCoins')]).toEqual([time, minutes, '0'])
})

test('the report counts entries by kind and quality, and announces currencies only while it is open', async () => {
  await play('new')
  const tips = vi.spyOn(zqx.ViewMgr, 'showGetItemTips')
  onTestFinished(() => tips.mockRestore())
  const each = (...ids: number[]) => ids.map((id) => ({ id, count: 500 }))
  const lists = { rwdList: each(1, 2, 1041, 1041, 1011, 999_999, 6051, 8101, 8201), discardRwd: each(8102) }
  await report(lists)
  await sees(
    inside('gains', 'Common creatures ×2 · Fine creatures ×1'),
    inside('gains', 'Fine gear ×1 · Rarer gear'),
    inside('losses', 'Fine gear ×1'),
  )
  await tap('OK')
  await seconds(3)
  expect(tips).not.toHaveBeenCalled()
  await report(lists)
  await picture('full report')
  await seconds(2)
  expect(tips.mock.calls).toEqual([[each(2)]])
})

test('online gifts come one after another, and after the last the button goes', async () => {
  await play('new')
  await tapButton('Online gift')
  await told('Not ready yet')
  const before = held(1)
  for (const minutes of [1, 5, 15, 30]) {
    await skip(minutes * MINUTE)
    await until(inside('Online gift', 'Claim'))
    await tapButton('Online gift')
    await sees(`Thanks for staying ${minutes} min!`)
    if (minutes === 1) await picture('online gift')
    await tap('btnGet')
  }
  await seesNo('Online gift')
  expect(held(1)).toBe(before + 100)
})

test('a new connection neither claims an online gift nor takes it away, and the wait for the next goes on', async () => {
  await play('new')
  await skip(MINUTE)
  const before = held(2)
  await reconnect()
  expect(heard('Activity.MsgOnLineInfo').at(-1)).toMatchObject({ index: 1, status: 1 })
  expect(held(2)).toBe(before)
  await tapButton('Online gift')
  await tap('btnGet')
  expect(held(2)).toBeGreaterThan(before)
  await skip(4 * MINUTE)
  await relogin({ away: () => clock.skip(HOUR) })
  await scrollTo('Online gift')
  await seesNo(inside('Online gift', 'Claim'))
  await skip(MINUTE)
  await until(inside('Online gift', 'Claim'))
})

test('the follow gift comes once the download has gone through', async () => {
  await play('new')
  const before = held(1)
  await tapButton('Follow gift')
  await picture('follow gift')
  await tap('btnGet')
  await pay('cancel')
  expect(asked('System.MsgFollowReq')).toEqual([])
  await tap('btnGet')
  await pay()
  await sees('Claimed')
  expect(held(1)).toBe(before + 100)
})

test('a gift code works once, and its gift comes by mail', async () => {
  await play('new')
  await show('role_detail_sys')
  await tap('Gift code')
  await picture('gift code')
  await tap('Redeem')
  await told('Type a code first')
  for (const [code, tip] of [
    [' LANTERN', 'That code isn’t valid'],
    ['LANTERN', 'Code redeemed! Your gift is in the mail'],
    ['LANTERN', 'You’ve already used this code'],
  ] as const) {
    await type('code', code)
    await tap('Redeem')
    await told(tip)
  }
  await closeAll()
  await tap('Mail')
  await sees(/Your gift/)
})
