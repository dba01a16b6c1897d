import { readFile } from 'node:fs/promises'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname } from 'node:path'
import { type Browser, chromium, type Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, expect } from 'vitest'
import { changeRole, createRole } from '../../sandbox/features/role/role'
import { type Player, playerOf } from '../../sandbox/player'
import { openWorld } from '../../sandbox/server'
import type { Role } from '../../src/protocol'

/** The windows that every screen is looked at in. */
export const SCREENS = {
  design: { width: 720, height: 1280 },
  longPhone: { width: 740, height: 1604 },
  tablet: { width: 960, height: 1280 },
}

const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.woff2': 'font/woff2',
}

/** Gives an account a trainer before it logs in. More of a player's state is set as the features do it. */
export function trainer(account: string, state: Partial<Role.MsgRoleDataRsp> = {}): Player {
  const player = playerOf(account)
  createRole(player, account, 1)
  changeRole(player, state)
  return player
}

async function openServer(): Promise<Server> {
  const server = createServer()
  openWorld(server, async (request, response) => {
    const path = new URL(request.url ?? '', 'http://client').pathname.replace(/\/$/, '/index.html')
    const file = await readFile(`.cache/client${path}`).catch(() => undefined)
    response.writeHead(file ? 200 : 404, {
      'content-type': TYPES[extname(path)] ?? 'application/octet-stream',
    })
    response.end(file)
  })
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening))
  return server
}

/**
 * A stand-in world and a browser of their own for the tests of one file. Gives the function that opens a page.
 * A test fails when one of its pages logs an error; a failed test leaves pictures of its pages in `.cache/pictures`.
 */
export function useWorld() {
  let server: Server
  let browser: Browser
  let pages: { page: Page; errors: string[] }[] = []

  beforeAll(async () => {
    ;[server, browser] = await Promise.all([
      openServer(),
      chromium.launch({ executablePath: process.env.CHROMIUM }),
    ])
  })
  afterAll(async () => {
    await browser.close()
    server.closeAllConnections()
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
    const page = await context.newPage()
    const errors: string[] = []
    pages.push({ page, errors })
    page.on('pageerror', (error) => errors.push(String(error)))
    page.on('console', (line) => line.type() === 'error' && errors.push(line.text()))
    await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}${address}`)
    return page
  }
}
