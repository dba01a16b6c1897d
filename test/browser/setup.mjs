// Once before all browser tests: a Chromium, and the client built as players get it.
import { build } from 'vite'
import { chromium } from '../../tools/chromium.mjs'

export default async function setup() {
  process.env.CHROMIUM = chromium()
  await build({
    build: { outDir: '.cache/client', emptyOutDir: true, reportCompressedSize: false },
    logLevel: 'warn',
  })
}
