// npm run bench [field …]: prints the figures of all fields, or of those named, one JSON line each.
// A file in bench runs in an empty page of Chromium; one in bench/client plays the built client from outside.
import { readdirSync } from 'node:fs'
import { chromium } from '../tools/chromium.mjs'
import { fail, prepare, root } from '../tools/setup.mjs'

const HELPERS = ['figure.ts', 'phone.ts']

const fieldsIn = (folder) =>
  readdirSync(`${root}/${folder}`)
    .filter((name) => name.endsWith('.ts') && !HELPERS.includes(name))
    .map((name) => ({ name: name.slice(0, -'.ts'.length), path: `/${folder}/${name}`, folder }))

const fields = [...fieldsIn('bench'), ...fieldsIn('bench/client')]
const wanted = process.argv.slice(2)
const unknown = wanted.filter((word) => !fields.some(({ name }) => name === word))
if (unknown.length) {
  fail(`There is no field "${unknown.join(', ')}". The fields: ${fields.map(({ name }) => name).join(', ')}`)
}
const chosen = fields.filter(({ name }) => !wanted.length || wanted.includes(name))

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

async function inPage(path) {
  await page.goto(`http://127.0.0.1:${vite.httpServer.address().port}/bench.html`)
  return page.evaluate(async (path) => (await import(path)).bench(), path)
}

async function onClient(path) {
  const { bench } = await vite.ssrLoadModule(path)
  return bench(browser)
}

let failed = false
for (const { name, folder, path } of chosen) {
  console.error(`Measuring ${name} …`)
  try {
    const figures = await (folder === 'bench' ? inPage(path) : onClient(path))
    for (const figure of figures) console.log(JSON.stringify(figure))
  } catch (error) {
    failed = true
    console.error(`${path} failed: ${error.message}`)
  }
}
await browser.close()
await vite.close()
process.exit(failed ? 1 : 0)
