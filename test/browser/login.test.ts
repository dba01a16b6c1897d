/*
 * Walks through the login screens as a player would: account, notice board, choice of server, then
 * role creation or the first scene. The helpers do one screen each and have to be called in the
 * order in which the screens cover one another. Some tests hold back, spoil or cut what the page
 * asks for, to see that the player still gets on. Results are read from the screen and from the
 * sandbox's players.
 */
import type { Page, WebSocketRoute } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import { roleOf } from '../../sandbox/features/role/role'
import { allPlayers } from '../../sandbox/player'
import { hasPicture, press, see } from './player'
import { trainer, useWorld } from './world'

const open = useWorld()

// They go through many screens.
vi.setConfig({ testTimeout: 180_000 })

/**
 * Call this before the press that leads into the scene and await it afterwards; a line logged
 * before anybody listens is missed.
 */
const firstScene = (page: Page) => page.waitForEvent('console', (line) => line.text() === '请求进入场景')

async function nameAccount(page: Page, account: string): Promise<void> {
  await press(page, 'editAccount')
  // Selects what the field already holds, so that typing replaces it instead of adding to it.
  await page.keyboard.press('Control+A')
  await page.keyboard.type(account)
  await press(page, '登录')
}

/** The notice board covers the login screen until it is closed. */
async function closeNotice(page: Page): Promise<void> {
  await see(page, '欢迎来到灯谷')
  await press(page, 'ndCloseBtn')
}

async function chooseServer(page: Page, group: string, name: string): Promise<void> {
  await press(page, 'ndServer')
  await press(page, group)
  await press(page, name)
}

test('a new player goes from the page to the first scene', async () => {
  const page = await open()
  await press(page, '同意')
  await nameAccount(page, 'zoe')
  await closeNotice(page)
  await chooseServer(page, '1-20区', 'Copperleaf')
  await press(page, '进入游戏')

  await press(page, 'spWoMan')
  await press(page, 'diceNode')
  const entered = firstScene(page)
  await press(page, '开始旅程')
  await entered
  const zoe = allPlayers().find(({ account }) => account === 'zoe')!
  // The pattern `/../` asks for two characters in a row, so an empty name or a single letter
  // fails.
  expect([zoe.server, roleOf(zoe).sex, roleOf(zoe).name]).toEqual([20, 2, expect.stringMatching(/../)])
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toMatch(/token/i)
})

test('a page of the skin that cannot be read is fetched again', async () => {
  // The first page has already loaded its skin. A second one in the same context can have its
  // route set before it goes to that address.
  const page = await (await open()).context().newPage()
  let spoilt = ''
  await page.route(/skin-\d+-.+\.webp/, (route) => {
    // The first skin file asked for gets a web page with status 200 in place of a picture, so the
    // status alone does not give it away. Later requests, the repeated one among them, go through.
    if (spoilt) return route.continue()
    spoilt = new URL(route.request().url()).pathname
    return route.fulfill({ body: '<p>Log in to this network</p>' })
  })
  await page.goto(page.context().pages()[0]!.url())
  await see(page, '同意')
  expect(await hasPicture(page, spoilt)).toBe(true)
})

test('a server that is not open yet lets nobody in, and another one does', async () => {
  const page = await open('/?uid=wanda')
  await press(page, '同意')
  await closeNotice(page)
  await chooseServer(page, '21-40区', 'Marigold')
  await press(page, '进入游戏')
  await see(page, '温馨提示')
  await press(page, '确定')
  await chooseServer(page, '1-20区', 'Copperleaf')
  await press(page, '进入游戏')
  await see(page, '创建训练师')
})

test('notices that come after the servers can still be opened', async () => {
  const page = await open()
  // The promise runs its function at once, so `release` is the real one before any request can
  // wait for it.
  let release = () => {}
  const servers = new Promise<void>((offered) => {
    release = offered
  })
  await page.route(/func=getNoticeList/, async (route) => {
    await servers
    await route.continue()
  })
  await press(page, '同意')
  await nameAccount(page, 'nora')
  // The button is there while the notices are still held back, which proves that the servers came
  // first.
  await see(page, '进入游戏')
  release()
  await press(page, '公告')
  await closeNotice(page)
})

test('who is logged in elsewhere goes back, and another account begins anew', async () => {
  const olga = trainer('olga', {}, 3)
  const page = await open()
  await press(page, '同意')
  await nameAccount(page, 'olga')
  await closeNotice(page)
  const entered = firstScene(page)
  await press(page, '进入游戏')
  await entered
  olga.refuse(7)
  await see(page, '账号已在其他设备登录')
  await press(page, '确定')
  await nameAccount(page, 'pia')
  await closeNotice(page)
  await press(page, '进入游戏')
  await see(page, '创建训练师')
  // Pia has taken over the page, so olga must no longer count as online.
  expect(olga.online).toBe(false)
})

test('a server that dies during the login gives the choice back', async () => {
  const page = await open('/?uid=dora')
  const lines: WebSocketRoute[] = []
  // The route never connects to the real server: the page believes that its line is open, and
  // loses it with its first message.
  await page.routeWebSocket(/\/game\//, (line) => {
    lines.push(line)
    line.onMessage(() => line.close())
  })
  await press(page, '同意')
  await closeNotice(page)
  for (const attempt of [1, 2]) {
    await press(page, '进入游戏')
    await expect.poll(() => lines.length, { timeout: 45_000 }).toBe(attempt)
    await see(page, '重连失败，请重新登录', { fleeting: true })
    // The count is still the same once the failure is told, so one press opens one line and the
    // next press is free to try again.
    expect(lines).toHaveLength(attempt)
  }
})
