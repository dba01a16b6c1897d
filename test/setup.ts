// Runs before each file of unit tests.
import { relative } from 'node:path'
import { format } from 'node:util'
import { afterAll, afterEach, beforeEach, expect } from 'vitest'
import '../src/protocol/codecs'
import { ends } from './play/ends'
import { slips, watchTexts } from './play/slips'

// Newer versions of Node have one, which warns in each process that it has no file.
Reflect.deleteProperty(globalThis, 'localStorage')

const shared = globalThis as { lookAtTexts?: () => void; filesBefore?: string[] }
if (!shared.lookAtTexts) {
  shared.lookAtTexts = watchTexts()
  const logError = console.error
  console.error = (...parts) => {
    slips.add(`console.error: ${format(...parts)}`)
    logError(...parts)
  }
}

shared.filesBefore ??= []
let before = shared.filesBefore.join(' ')
const own = relative('.', expect.getState().testPath!)
shared.filesBefore.push(own)

beforeEach(({ onTestFailed }) =>
  onTestFailed(() => {
    if (before)
      console.info(`Does ${own} pass with --isolate? Then one of these has left something behind:\n${before}`)
    before = ''
  }),
)

function check(): void {
  shared.lookAtTexts?.()
  const found = slips.take()
  if (found.length) throw new Error(found.join('\n\n'))
}

afterEach(check)
afterAll(check)
afterEach(({ task }) => ends.test?.(task))
afterAll(() => ends.file?.(), 1_800_000)

if (process.env.RESTLESS) {
  const { begin, goOn } = await import('./rough/onward')
  beforeEach(begin)
  afterEach(goOn, 600_000)
}
