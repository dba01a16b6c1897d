// Runs before each file of unit tests.
import { format } from 'node:util'
import { afterAll, afterEach } from 'vitest'
import '../src/protocol/codecs'
import { slips, watchTexts } from './play/slips'

const lookAtTexts = watchTexts()
const logError = console.error
console.error = (...parts) => {
  slips.add(`console.error: ${format(...parts)}`)
  logError(...parts)
}

function check(): void {
  lookAtTexts()
  const found = slips.take()
  if (found.length) throw new Error(found.join('\n\n'))
}

afterEach(check)
afterAll(check)

if (process.env.RESTLESS) await import('./rough/onward')
