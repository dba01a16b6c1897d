import type { AddressInfo } from 'node:net'
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core'
import { createServer, type ViteDevServer } from 'vite'
import { afterAll, beforeAll } from 'vitest'

/** A scene of the engine's own, made by "<name>-page.tsx", without the game. Gives the function that opens it. */
export function useScene(name: string) {
  let server: ViteDevServer
  let browser: Browser

  beforeAll(async () => {
    server = await createServer({
      server: { host: '127.0.0.1', port: 0, hmr: false, watch: null },
      optimizeDeps: { entries: [`test/browser/${name}-page.tsx`] },
      cacheDir: `.cache/${name}`,
      logLevel: 'warn',
    })
    await server.listen()
    browser = await chromium.launch({ executablePath: process.env.CHROMIUM })
  })
  afterAll(async () => {
    await browser.close()
    await server.close()
  })

  /** `prepare` runs in the page before anything else. */
  return async (options: BrowserContextOptions = {}, prepare?: () => void): Promise<Page> => {
    const context = await browser.newContext({ viewport: { width: 720, height: 1280 }, ...options })
    const page = await context.newPage()
    if (prepare) await page.addInitScript(prepare)
    const { port } = server.httpServer!.address() as AddressInfo
    await page.goto(`http://127.0.0.1:${port}/test/browser/scene.html?${name}`)
    return page
  }
}
