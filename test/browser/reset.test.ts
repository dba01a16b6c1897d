import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { press, see } from './player'
import { trainer, useWorld } from './world'

const open = useWorld()

/** The whole road into the city, twice. */
const LONG = 240_000

/** What piles up when somebody leaves something behind. Files that rest for a while are let go first. */
const COUNT = `(() => {
  const now = Date.now
  for (const minutes of [2, 4]) {
    Date.now = () => now() + 60_000 * minutes
    zqx.CountMgr.collect()
  }
  Date.now = now
  const size = (node) => node.children.reduce((sum, child) => sum + size(child), 1)
  const listeners = [...zqx.NewStore._stateListeners.values()].map(({ data }) => data.size)
  return JSON.stringify({
    nodes: size(stage.scene),
    listeners: listeners.reduce((sum, count) => sum + count, 0),
    timers: timers.count,
    files: assets.held.size,
    coming: assets.loading.size,
  })
})()`

/** The counts once every file has come and they stand still. */
async function count(page: Page): Promise<string> {
  let last = ''
  for (let same = 0; same < 4; await page.waitForTimeout(500)) {
    const now = await page.evaluate<string>(COUNT)
    same = now === last && now.includes('"coming":0') ? same + 1 : 0
    last = now
  }
  return last
}

/** As the player does it in the settings: the other language, which leads back to the login. */
const changeLanguage = (page: Page, index: number) =>
  page.evaluate(`
    zqx.CodeBase.setStorageAccInfo('LanguageNum', ${index})
    zqx.Game.switchLanguage()
    zqx.Game.reconnect()
  `)

test(
  'the way into the city and back leaves nothing behind',
  async () => {
    trainer('ivy', {}, 21)
    const page = await open('/?uid=ivy')
    await press(page, '同意')
    await press(page, 'ndCloseBtn')
    const counts: string[] = []
    for (const [city, otherLanguage] of [
      ['野外', 1],
      ['Field', -1],
    ] as const) {
      await press(page, 'ndLoginBtn')
      await see(page, city)
      await changeLanguage(page, otherLanguage)
      await press(page, 'ndCloseBtn')
      counts.push(await count(page))
    }
    expect(counts[1]).toBe(counts[0])
  },
  LONG,
)
