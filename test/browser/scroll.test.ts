import type { AddressInfo } from 'node:net'
import { type Browser, chromium, type Page } from 'playwright-core'
import { createServer, type ViteDevServer } from 'vite'
import { afterAll, beforeAll, expect, test } from 'vitest'

let server: ViteDevServer
let browser: Browser

beforeAll(async () => {
  server = await createServer({
    server: { host: '127.0.0.1', port: 0, hmr: false, watch: null },
    optimizeDeps: { entries: ['test/browser/scroll.html'] },
    cacheDir: '.cache/scroll',
    logLevel: 'warn',
  })
  await server.listen()
  browser = await chromium.launch({ executablePath: process.env.CHROMIUM })
})
afterAll(async () => {
  await browser.close()
  await server.close()
})

/** A small piece of the page around a point, as the player sees it. */
function look(page: Page, x: number, y: number): Promise<string> {
  return page
    .screenshot({ clip: { x: x - 20, y: y - 20, width: 40, height: 40 } })
    .then((shot) => shot.toString('base64'))
}

function frames(page: Page, count: number): Promise<void> {
  return page.evaluate(async (left) => {
    for (; left > 0; left--) await new Promise(requestAnimationFrame)
  }, count)
}

test('a finger drags a list by its buttons, and taps them', async () => {
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } })
  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(String(error)))
  const { port } = server.httpServer!.address() as AddressInfo
  await page.goto(`http://127.0.0.1:${port}/test/browser/scroll.html`)
  await page.waitForFunction(() => document.title === 'Tapped:')

  const seventh = await look(page, 360, 860)
  await page.mouse.move(360, 860)
  await page.mouse.down()
  await page.mouse.move(360, 660, { steps: 10 })
  // A finger that rests before it is lifted leaves the list where it is.
  await frames(page, 20)
  await page.mouse.up()
  await frames(page, 20)
  expect(await look(page, 360, 660), 'the seventh button went with the finger').toBe(seventh)
  expect(await look(page, 360, 860)).not.toBe(seventh)
  expect(await page.title()).toBe('Tapped:')

  await page.mouse.click(360, 660)
  expect(await page.title()).toBe('Tapped: 7')
  expect(errors).toEqual([])
})
