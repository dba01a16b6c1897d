// Once before all browser tests: a Chromium, and the client built as players get it, except that the tests can reach into it.
import { build } from 'vite'
import { draw } from '../../sandbox/art'
import { files } from '../../sandbox/features/sound/sounds'
import { chromium } from '../../tools/chromium.mjs'
import { publishProtocol } from '../../tools/protocol.mjs'
import { reachable } from '../../tools/reachable.ts'

const PICTURES = [
  ...['login1', 'logo1', 'loading1'].map((name) => `art/loginLogo/${name}`),
  ...['map/city', 'map/field'],
]

export default async function setup() {
  process.env.CHROMIUM = chromium()
  // On a new machine each test would make these for itself, all at once and longer than a client waits.
  await Promise.all([
    ...PICTURES.map((name) => draw(`${name}.png`)),
    ...Object.values(files).map((make) => make()),
  ])
  publishProtocol('.cache/protocol')
  await build({
    plugins: [reachable()],
    build: { outDir: '.cache/client', emptyOutDir: true, reportCompressedSize: false },
    logLevel: 'warn',
  })
}
