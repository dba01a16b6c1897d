import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest'
import { blank } from '../../sandbox/blank'
import { clock } from '../../sandbox/clock'
import { changeRole } from '../../sandbox/features/role/role'
import { settings } from '../../src/config'
import { globals } from '../../src/global'
import { zqx } from '../../src/zqx'
import { closeAll, inClient, play, player, seconds } from '../play'
import { eventsOn } from './events_on'

/** Then the festival's gift has its other dress, too. */
const onSunday = {
  offCamera: true,
  prepare: () => clock.set(0, '12:00'),
}

let opened: MockInstance<typeof zqx.CodeBase.openDesignatedUI>
const ways = () => opened.mock.calls.map(([way]) => way)

/** Any window stands in for each of the pop-ups. */
function watchWays() {
  opened = vi
    .spyOn(zqx.CodeBase, 'openDesignatedUI')
    .mockImplementation(() => zqx.ViewMgr.showUI('main_checkpoint_reward_sys'))
}

const signIn = (day: number, status: number) =>
  player.send('Activity.MsgActDailySignInfoRsp', { day, sign: [{ day, status }] })

function offerGifts() {
  player.send('Activity.MsgGetYXLoginInfoRsp', { rwdStatus: 1 })
  player.send('Activity.MsgGetActRechargeItemShopInfoRsp', { list: [{ id: 1, count: 1 }] })
}

async function afterTheLogin() {
  await seconds(0.1)
  await inClient((zqx) => zqx.NewStore.triggerDesignListener('AUTO_POP_PAGE_EVENT'))
}

/** Closes each pop-up when it has stood for a while. */
async function closeInTurn() {
  for (let seen = -1; seen < ways().length; ) {
    seen = ways().length
    await closeAll()
    await seconds(3)
    expect(ways().length - seen, 'one at a time').toBeLessThan(2)
  }
}

beforeEach(() =>
  Object.assign(globals, { openRewardPop: false, openFlowerPop: false, openDiscountPop: false }),
)
afterEach(() => opened.mockRestore())

test('all that waits at the login opens in order, each after the one before was closed', async () => {
  await play('veteran', onSunday)
  await eventsOn()
  watchWays()
  const run = { ...blank('NestVenture.NestRun'), passId: 7 }
  player.send('Role.MsgLogoutInfoRsp', { ...blank('Role.MsgLogoutInfoRsp'), lastlogout: 30 })
  player.send('NestVenture.MsgCurPassInfoRsp', { curPassInfo: run })
  signIn(1, 2)
  offerGifts()
  await seconds(0.1)
  await closeAll()
  opened.mockClear()
  await afterTheLogin()
  await seconds(3)
  await closeInTurn()
  expect(ways()).toEqual([33, 185, 104, 321, 311, 349, 315])
  expect(opened.mock.calls[0]?.[2]).toBe(2)
  expect(opened.mock.calls[2]?.[1]).toMatchObject({ item: { passId: 7 } })
})

test('the sign-in waits for the first guide', async () => {
  await play('new', { offCamera: true })
  watchWays()
  signIn(1, 2)
  settings.OpenGuide = true
  await afterTheLogin()
  settings.OpenGuide = false
  await seconds(3)
  expect(ways()).toEqual([])
})

test('offers come when the trainer reaches their level, and only once', async () => {
  await play('new', { popUps: true, ...onSunday })
  await eventsOn()
  watchWays()
  offerGifts()
  for (const [lv, due] of [
    [6, []],
    [7, [311]],
    [15, [311, 315]],
    [23, [311, 315, 349]],
    [24, [311, 315, 349]],
  ] as const) {
    changeRole(player, { lv })
    await seconds(2)
    await closeInTurn()
    expect(ways()).toEqual(due)
  }
})

test('offers wait until the automatic challenge is over', async () => {
  await play('new', { popUps: true, offCamera: true })
  await eventsOn()
  watchWays()
  // As between two battles, when nothing is open.
  opened.mockReturnValue(undefined)
  await inClient((zqx) => zqx.NewStore.triggerDesignListener('openAutomatic', true))
  offerGifts()
  changeRole(player, { lv: 7 })
  await seconds(3)
  expect(ways()).not.toContain(311)
  await inClient((zqx) => zqx.NewStore.triggerDesignListener('openAutomatic', false))
  await seconds(3)
  expect(ways()).toContain(311)
})

test('a new day opens the sign-in at once, also the first after a login, when there is something to claim', async () => {
  await play('veteran', { offCamera: true })
  watchWays()
  const today = zqx.NewStore.getData('ActDailySign').day!
  for (const [later, status, times] of [
    [1, 1, 0],
    [1, 2, 1],
    [1, 2, 1],
    [2, 2, 2],
  ] as const) {
    signIn(today + later, status)
    await seconds(0.1)
    expect(ways()).toEqual(Array(times).fill(185))
  }
})

test.each([
  [{ allLogout: 60, curOut: 60 }, false],
  [{ curOut: 61 }, true],
  [{ allLogout: 61 }, true],
])('after %o seconds away the report opens: %s', async (away, opens) => {
  await play('veteran', { offCamera: true })
  watchWays()
  const shown = vi.spyOn(zqx.ViewMgr, 'showUI').mockImplementation(() => {})
  player.send('Role.MsgLogoutInfoRsp', { ...blank('Role.MsgLogoutInfoRsp'), ...away })
  await seconds(0.1)
  const views = shown.mock.calls.map(([name]) => name)
  shown.mockRestore()
  expect(views).toEqual(opens ? ['offline_sys'] : [])
})
