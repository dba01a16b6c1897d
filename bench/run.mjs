// npm run bench: runs every bench file in a page of its own in Chromium and prints its figures, one JSON line each.
import { readdirSync } from 'node:fs'
import { chromium } from '../tools/chromium.mjs'
import { prepare, root } from '../tools/setup.mjs'

prepare()
const executablePath = chromium()
const { createServer } = await import('vite')
const { chromium: browsers } = await import('playwright-core')

const vite = await createServer({
  root,
  server: { host: '127.0.0.1', port: 0, hmr: false },
  logLevel: 'warn',
})
vite.middlewares.stack.unshift({ route: '/bench.html', handle: (_, answer) => answer.end('<!doctype html>') })
await vite.listen()
const browser = await browsers.launch({ executablePath })
const page = await browser.newPage({ viewport: { width: 720, height: 1280 } })
page.on('pageerror', (error) => console.error(error))

let failed = false
for (const file of readdirSync(`${root}/bench`).filter(
  (name) => name.endsWith('.ts') && name !== 'figure.ts',
)) {
  try {
    await page.goto(`http://127.0.0.1:${vite.httpServer.address().port}/bench.html`)
    const figures = await page.evaluate(async (path) => (await import(path)).bench(), `/bench/${file}`)
    for (const figure of figures) console.log(JSON.stringify(figure))
  } catch (error) {
    failed = true
    console.error(`bench/${file} failed: ${error.message}`)
  }
}
await browser.close()
await vite.close()
process.exit(failed ? 1 : 0)
