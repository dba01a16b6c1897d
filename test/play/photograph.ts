import { mkdir, readFile, rm, writeFile } from 'node:fs/promises'
import { type Browser, chromium } from 'playwright-core'
import { openServer, type SCREENS, windowOf } from '../browser/server'
import type { Language } from './acts'
import type { Projector, Shot } from './film'

/** What `npm run pictures` asks for. */
export interface Order {
  chromium: string
  /** The folder of the built page, and the one for the pictures. */
  client: string
  out: string
  sizes: (keyof typeof SCREENS)[]
  languages: Language[]
}

interface Photo {
  file: string
  caption: string
  test: string
  shape: number
  faults: string[]
  notes: string[]
}

declare const projector: Projector

async function develop(
  browser: Browser,
  address: string,
  shots: Shot[],
  folder: string,
  size: keyof typeof SCREENS,
  language: Language,
) {
  const window = windowOf(size)
  const { viewport } = window
  const page = await browser.newPage(window)
  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(String(error)))
  page.on('console', (line) => line.type() === 'error' && errors.push(line.text().split('\n')[0]!))
  await page.goto(address)
  await page.evaluate((language) => projector.open(language), language)
  const photos: Photo[] = []
  for (const [at, { steps, test, caption, views }] of shots.entries()) {
    await page.evaluate<void, unknown>((steps) => projector.play(steps as Shot['steps']), steps)
    const seen = await page.evaluate(() => projector.draw())
    const name = `${at + 1}-${language}-${viewport.width}`
    const file = `${folder}/${name}.png`
    await page.screenshot({ path: file, timeout: 120_000 })
    if (String(seen.views) !== String(views))
      errors.push(`The page shows [${seen.views}], the test [${views}]`)
    const faults = [...new Set([...seen.faults, ...errors.splice(0)])]
    photos.push({
      file,
      test,
      caption: `${name} ${caption}`,
      shape: viewport.width / viewport.height,
      faults,
      notes: seen.notes,
    })
  }
  await page.close()
  return photos
}

/** A sheet of this size stays readable where it is shown reduced. */
const HEIGHT = 800
const ACROSS = 4
const DOWN = 2

const escaped = (text: string) => text.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`)

async function printSheet(browser: Browser, photos: Photo[], across: number, path: string): Promise<void> {
  const figures = photos.map(
    async ({ file, caption, test, shape, faults }) => `<div style="width: ${Math.round(HEIGHT * shape)}px">
      <p style="color: ${faults.length ? '#f66' : '#fff'}"><b>${escaped(caption)}</b><p>${escaped(test)}</p>
      <img height="${HEIGHT}" src="data:image/png;base64,${await readFile(file, 'base64')}"></div>`,
  )
  const page = await browser.newPage({ viewport: { width: 2600, height: 2000 } })
  await page.setContent(`<style>
      body { margin: 0; background: #111; color: #aaa; font: 17px/22px sans-serif }
      main { display: inline-grid; grid-template-columns: repeat(${Math.min(across, photos.length)}, auto); gap: 8px; padding: 8px }
      p { margin: 0; overflow: hidden; white-space: nowrap; text-overflow: ellipsis } img { display: block }
    </style><main>${(await Promise.all(figures)).join('')}</main>`)
  await page.locator('main').screenshot({ path, timeout: 120_000 })
  await page.close()
}

/** Plays a film in each size and language, and writes its screens, their sheets and a report into a folder. */
export async function photograph(name: string, shots: Shot[], order: Order): Promise<void> {
  const folder = `${order.out}/${name}`
  await rm(folder, { recursive: true, force: true })
  await mkdir(folder, { recursive: true })
  const [server, browser] = await Promise.all([
    openServer(order.client),
    chromium.launch({ executablePath: order.chromium }),
  ])
  try {
    const address = `${server.address}/test/play/page.html`
    const runs: Photo[][] = []
    for (const language of order.languages) {
      for (const size of order.sizes)
        runs.push(await develop(browser, address, shots, folder, size, language))
    }
    // The forms of one screen stand side by side.
    const photos = shots.flatMap((_, at) => runs.map((run) => run[at]!))
    const inThrees = order.sizes.includes('tablet') || runs.length % 3 === 0
    const across = runs.length % ACROSS && inThrees ? 3 : ACROSS
    const report: string[] = []
    for (let first = 0; first < photos.length; first += across * DOWN) {
      const path = `${folder}/sheet-${first / (across * DOWN) + 1}.png`
      const some = photos.slice(first, first + across * DOWN)
      await printSheet(browser, some, across, path)
      report.push(path)
      for (const { caption, faults, notes } of some) {
        report.push(
          ...[...faults.map((fault) => `FAULT ${fault}`), ...notes].map((line) => `  ${caption}: ${line}`),
        )
      }
    }
    await writeFile(`${folder}/report.txt`, report.join('\n'))
  } finally {
    await browser.close()
    server.close()
  }
}
