// npm run pictures: plays journeys in Node, then again in Chromium, and writes their screens as contact sheets.
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { basename, join } from 'node:path'
import { chromium } from './chromium.mjs'
import { fail, isJourney, prepare, root, testFiles } from './setup.mjs'

const USAGE = `npm run pictures [part of a test file's path …] [test=part of a test's name]
  [size=720,740,960,iphone or all] [lang=en,zh,ko or all] [steps=all: a picture before each touch] [out=folder]`

const words = process.argv.slice(2)
const names = words.filter((word) => !word.includes('='))
const {
  test,
  size = '720',
  lang = 'en',
  steps,
  out = join(tmpdir(), 'pictures', basename(root)),
  ...unknown
} = Object.fromEntries(words.filter((word) => word.includes('=')).map((word) => word.split(/=(.*)/)))
if (Object.keys(unknown).length) fail(USAGE)

const chosen = (wish, known) =>
  wish === 'all' ? Object.values(known) : wish.split(',').map((one) => known[one] ?? fail(USAGE))
const sizes = chosen(size, { 720: 'design', 740: 'longPhone', 960: 'tablet', iphone: 'tallIPhone' })
const languages = chosen(lang, { en: 'en', zh: 'zh', ko: 'ko' })

const journeys = testFiles(names).filter(isJourney)
if (!journeys.length) fail(`No journey is called ${names.join(' or ')}.\n${USAGE}`)

prepare()
mkdirSync(out, { recursive: true })
const begun = Date.now()
const client = mkdtempSync(join(tmpdir(), 'client-'))
process.on('exit', () => rmSync(client, { recursive: true, force: true }))
process.env.PICTURES = JSON.stringify({ chromium: chromium(), client, out, sizes, languages })
if (steps) process.env.PICTURES_OF_STEPS = 'all'

const { build } = await import('vite')
await build({
  root,
  logLevel: 'error',
  build: {
    outDir: client,
    minify: false,
    reportCompressedSize: false,
    // In one piece, so that no layout is still on its way when the next step comes.
    rolldownOptions: { input: join(root, 'test/play/page.html'), output: { codeSplitting: false } },
  },
}).catch((error) => fail(`The page cannot be built: ${error.message}`))

// The build has set it for itself.
process.env.NODE_ENV = 'test'
const { startVitest } = await import('vitest/node')
const options = {
  root,
  project: ['journeys', 'alone'],
  // A page plays each file from the game's start.
  isolate: true,
  watch: false,
  maxWorkers: 2,
  reporters: ['dot'],
  testNamePattern: test,
}
await (await startVitest('test', journeys, options)).close()

const reports = readdirSync(out)
  .map((name) => join(out, name, 'report.txt'))
  .filter((file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs >= begun)
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n')
const none = test ? `No journey there has "${test}" in a test's name.` : 'No picture was taken.'
console.log(reports ? `${reports}\nEach screen lies beside its sheet in full size.` : none)
process.exit(process.exitCode || (!reports || reports.includes('FAULT') ? 1 : 0))
