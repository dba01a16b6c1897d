// Once before all browser tests: a Chromium, and the client built as players get it, except that the tests can reach into it.
import { build } from 'vite'
import { chromium } from '../../tools/chromium.mjs'
import { reachable } from '../../tools/reachable.ts'

export default async function setup() {
  process.env.CHROMIUM = chromium()
  await build({
    plugins: [reachable()],
    build: { outDir: '.cache/client', emptyOutDir: true, reportCompressedSize: false },
    logLevel: 'warn',
  })
}
