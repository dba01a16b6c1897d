// Once before all browser tests: a Chromium, and the client built as players get it, except that the tests can reach into it.
import { build } from 'vite'
import { draw } from '../../sandbox/art'
import { chromium } from '../../tools/chromium.mjs'
import { writeProtocol } from '../../tools/protocol.mjs'
import { reachable } from '../../tools/reachable.ts'

export default async function setup() {
  process.env.CHROMIUM = chromium()
  // On a new machine each test would paint the city for itself, all at once and longer than a client waits.
  await draw('map/city.png')
  writeProtocol('.cache/protocol')
  await build({
    plugins: [reachable()],
    build: { outDir: '.cache/client', emptyOutDir: true, reportCompressedSize: false },
    logLevel: 'warn',
  })
}
