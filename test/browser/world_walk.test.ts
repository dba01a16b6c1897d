import type { Page, WebSocketRoute } from 'playwright-core'
import { expect, test } from 'vitest'
import { roleOf } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { enterGame, look, press, see } from './player'
import { trainer, useWorld } from './world'

const open = useWorld()

const CITY = 20001
const FIELD = 10001

const PATIENCE = { timeout: 20_000, interval: 1000 }

/** Presses again while nothing happens: somebody may stand in the way, or the curtain may still hang. */
async function pressUntil(page: Page, target: string, shown: string): Promise<void> {
  for (let tries = 20; tries > 0; tries--) {
    const at = await look(page, target)
    if (at) await page.mouse.click(at.x, at.y, { delay: 50 })
    for (let looks = 10; looks > 0; looks--) {
      if (await look(page, shown)) return
      await page.waitForTimeout(200)
    }
  }
  throw new Error(`"${target}" leads nowhere`)
}

test('first steps in the world', { timeout: 180_000 }, async () => {
  const wren = trainer('wren', { scene: { id: CITY, x: 50, y: 42 } })
  const ruby = trainer('ruby', { scene: { id: CITY, x: 50, y: 82 } })
  const place = (player: Player) => roleOf(player).scene!
  const page = await open('/?uid=wren')
  const lines: WebSocketRoute[] = []
  await page.routeWebSocket(/\/game\//, (line) => {
    lines.push(line)
    line.connectToServer()
  })
  await enterGame(page)
  await see(page, '野外')

  // A walk, somebody to talk to, and a door that is still shut.
  const tapAbove = async () => {
    await page.mouse.click(360, 540)
    return place(wren).y
  }
  await expect.poll(tapAbove, PATIENCE).toBeLessThan(40)
  await pressUntil(page, '钓鱼人墨菲', 'ndTalk')
  await page.mouse.click(360, 900)
  await pressUntil(page, '冒险', '8级开启')

  // The connection is lost on the way.
  await page.mouse.click(360, 940)
  await lines[0]!.close()
  await expect.poll(() => place(wren).y, PATIENCE).toBeGreaterThan(44)
  expect(lines).toHaveLength(2)

  // Another account, which goes to the meadows and comes back.
  const answer = { result: true, data: { uid: 'ruby', platform: '', exparam: 'zuvo' } }
  await page.evaluate(`xqvSwitchAccountSuccess(${JSON.stringify(answer)})`)
  await press(page, 'ndCloseBtn')
  await press(page, 'ndLoginBtn')
  await expect.poll(() => ruby.online, PATIENCE).toBe(true)
  await see(page, '草甸之门')
  await pressUntil(page, '草甸之门', '主城')
  expect(place(ruby).id).toBe(FIELD)
  await pressUntil(page, '主城', '野外')
  expect(place(ruby).id).toBe(CITY)
})
