// npm run beings: draws everybody on one sheet, or those who are named from all sides, step by step.
import { writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fail, prepare, root } from './setup.mjs'

prepare()
const { renderAsync } = await import('@resvg/resvg-js')
const { createServer } = await import('vite')
const server = { middlewareMode: true, ws: false }
const vite = await createServer({ root, appType: 'custom', logLevel: 'error', server })
const load = (path) => vite.ssrLoadModule(`/sandbox/art/${path}.ts`)
const { EVERYBODY, figure, isBeing } = await load('figures')
const { unpackFont } = await load('lettering')

const wanted = process.argv.slice(2)
const unknown = wanted.filter((name) => !isBeing(name))
if (unknown.length) fail(`Nobody is called ${unknown.join(' or ')}.`)

const SIZE = 160
const VIEWS = ['front', 'front-side', 'side', 'back-side', 'back']

const pictures = wanted.length
  ? wanted.flatMap((name) => [0, 1, 2, 3].flatMap((step) => VIEWS.map((view) => [name, view, step])))
  : EVERYBODY.map((name) => [name, 'front-side', 0])
const columns = wanted.length ? VIEWS.length : 12
const cells = pictures.map(([name, view, step], i) => {
  const [x, y] = [(i % columns) * SIZE, Math.floor(i / columns) * (SIZE + 20)]
  return `<svg x="${x}" y="${y}" width="${SIZE}" height="${SIZE}" viewBox="0 0 200 200">${figure(name, view, step)}</svg>
    <text x="${x + SIZE / 2}" y="${y + SIZE + 8}" text-anchor="middle" font-size="15" fill="#4A2D28">${name}</text>`
})
const [width, height] = [columns * SIZE, Math.ceil(pictures.length / columns) * (SIZE + 20)]
const sheet = await renderAsync(
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="#FFF5E0"/>${cells.join('')}</svg>`,
  {
    font: {
      loadSystemFonts: false,
      fontFiles: [unpackFont(join(tmpdir(), 'display.ttf'))],
      defaultFontFamily: 'Fredoka',
    },
  },
)
const file = join(tmpdir(), `${wanted.join('-') || 'beings'}.png`)
writeFileSync(file, sheet.asPng())
console.log(file)
await vite.close()
