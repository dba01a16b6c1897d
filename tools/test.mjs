// npm test: type check, lint, unit tests, then the tests in a real browser. The last line counts them all.
import { prepare, run } from './setup.mjs'

prepare()
const sound = [run('npx tsc --noEmit'), run('npx biome check')]

const { startVitest } = await import('vitest/node')
const vitest = await startVitest('test', [], { watch: false, reporters: ['dot'] })
const states = vitest.state.getTestModules().flatMap((file) => {
  const tests = [...file.children.allTests()].map((test) => test.result().state)
  return file.ok() || tests.includes('failed') ? tests : [...tests, 'failed']
})
const strayErrors = vitest.state.getUnhandledErrors().length
await vitest.close()

const passed = states.filter((state) => state === 'passed').length
const failed = [...states, ...sound.map((ok) => ok || 'failed')].filter((state) => state === 'failed').length
console.log(`${passed} passed, ${failed + strayErrors} failed`)
process.exit(failed + strayErrors > 0 ? 1 : 0)
