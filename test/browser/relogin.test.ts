import type { Page, WebSocketRoute } from 'playwright-core'
import { expect, test } from 'vitest'
import { playerOf } from '../../sandbox/player'
import { press, see } from './player'
import { trainer, useWorld } from './world'

const open = useWorld()
/** The game server takes no new lines. */
let away = false

/** Brings a trainer from the page into the game; gives the lines to the game server, as they are made. */
async function play(account: string): Promise<{ page: Page; lines: WebSocketRoute[] }> {
  trainer(account, {}, 3)
  const page = await open(`/?uid=${account}`)
  const lines: WebSocketRoute[] = []
  await page.routeWebSocket(/\/game\//, (line) => {
    if (away) return void line.close()
    lines.push(line)
    line.connectToServer()
  })
  await press(page, '同意')
  await see(page, '欢迎来到灯谷')
  await press(page, 'ndCloseBtn')
  await press(page, '进入游戏')
  await page.waitForEvent('console', (line) => line.text() === '请求进入场景')
  return { page, lines }
}

test('a lost connection comes back by itself', async () => {
  const { page, lines } = await play('rosa')
  const again = page.waitForEvent('console', (line) => line.text() === '请求所有协议')
  away = true
  await lines[0]!.close()
  await see(page, '连接断开，正在重连…')
  away = false
  await again
  expect(lines).toHaveLength(2)
  expect(playerOf('rosa', 3).online).toBe(true)
})

test('the host changes the account in the middle of the game', async () => {
  const { page } = await play('mara')
  const answer = { result: true, data: { uid: 'nora', platform: '', exparam: 'zuvo' } }
  await page.evaluate(`xqvSwitchAccountSuccess(${JSON.stringify(answer)})`)
  await see(page, '欢迎来到灯谷')
  await press(page, 'ndCloseBtn')
  await press(page, '进入游戏')
  await expect.poll(() => playerOf('nora', 21).online, { timeout: 20_000 }).toBe(true)
  expect(playerOf('mara', 3).online).toBe(false)
})
