import { type Browser, chromium, type Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, expect } from 'vitest'
import { clock, now } from '../../sandbox/clock'
import { addCreature } from '../../sandbox/features/elves/roster'
import { STARTERS } from '../../sandbox/features/elves/species'
import { finishGuides } from '../../sandbox/features/guide/progress'
import { changeRole, createRole } from '../../sandbox/features/role/role'
import { type Player, playerOf } from '../../sandbox/player'
import type { Role } from '../../src/protocol'
import { openServer, SCREENS } from './server'

/** Gives an account a trainer, who needs no guide, before it logs in. More of a player's state is set as the features do it. */
export function trainer(account: string, state: Partial<Role.MsgRoleDataRsp> = {}, server?: number): Player {
  const player = playerOf(account, server)
  createRole(player, account, 1)
  addCreature(player, STARTERS[0]!)
  changeRole(player, state)
  finishGuides(player)
  return player
}

/** Sets the page's clock by the world's; runs in the page. */
const SET_CLOCK = `(ahead) => {
  globalThis.Date = class extends Date {
    constructor(...parts) {
      super(...(parts.length ? parts : [Date.now()]))
    }
    static now() {
      return super.now() + ahead
    }
  }
}`

/**
 * A stand-in world, where it is Wednesday noon, and a browser of their own for the tests of one file.
 * Gives the function that opens a page. A test fails when one of its pages logs an error;
 * a failed test leaves pictures of its pages in `.cache/pictures`.
 */
export function useWorld() {
  let server: Awaited<ReturnType<typeof openServer>>
  let browser: Browser
  let pages: { page: Page; errors: string[] }[] = []

  beforeAll(async () => {
    clock.restart()
    ;[server, browser] = await Promise.all([
      openServer('.cache/client'),
      chromium.launch({ executablePath: process.env.CHROMIUM }),
    ])
  })
  afterAll(async () => {
    await browser.close()
    server.close()
  })
  afterEach(async ({ task }) => {
    const errors = pages.flatMap((opened) => opened.errors)
    if (task.result?.state === 'fail' || errors.length > 0) {
      const name = task.name.replace(/\W+/g, '-')
      await Promise.all(
        pages.map(({ page }, i) => page.screenshot({ path: `.cache/pictures/${name}-${i + 1}.png` })),
      )
    }
    await Promise.all(pages.map(({ page }) => page.context().close()))
    pages = []
    expect(errors, 'errors in the console').toEqual([])
  })

  /** Opens the client at an address like "/?uid=anna" in a fresh browser profile. */
  return async function open(address = '/', screen = SCREENS.design): Promise<Page> {
    const context = await browser.newContext({ viewport: screen, locale: 'zh-CN' })
    await context.addInitScript(`(${SET_CLOCK})(${now() * 1000 - Date.now()})`)
    const page = await context.newPage()
    const errors: string[] = []
    pages.push({ page, errors })
    page.on('pageerror', (error) => errors.push(String(error)))
    page.on('console', (line) => line.type() === 'error' && errors.push(line.text()))
    await page.goto(server.address + address)
    return page
  }
}
