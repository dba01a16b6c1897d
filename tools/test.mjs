// npm test: type check, lint, unit tests, then the tests in a real browser. The last line counts them all.
import { prepare, run } from './setup.mjs'

prepare()
const results = [run('npx tsc --noEmit'), run('npx biome check')].map((ok) => (ok ? 'sound' : 'failed'))

const { startVitest } = await import('vitest/node')
// One after the other: a client that cannot be built stops only the tests that need it.
for (const project of ['unit', 'browser']) {
  const vitest = await startVitest('test', [], { project, watch: false, reporters: ['dot'] })
  for (const file of vitest.state.getTestModules()) {
    const tests = [...file.children.allTests()].map((test) => test.result().state)
    results.push(...tests)
    if (!file.ok() && !tests.includes('failed')) results.push('failed')
  }
  results.push(...vitest.state.getUnhandledErrors().map(() => 'failed'))
  await vitest.close()
}

const count = (state) => results.filter((result) => result === state).length
console.log(`${count('passed')} passed, ${count('failed')} failed`)
process.exit(count('failed') > 0 ? 1 : 0)
