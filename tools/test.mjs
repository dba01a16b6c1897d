// npm test: type check, lint, unit tests, then the tests in a real browser. The last line counts them all.
// npm test mail: only the tests with "mail" in their path.
import { check } from './check.mjs'
import { chromium } from './chromium.mjs'
import { fail, prepare, testFiles } from './setup.mjs'

const words = process.argv.slice(2)
const wanted = testFiles(words)
if (!wanted.length) fail(`No test has ${words.join(' or ')} in its path.`)

const inBrowser = (file) => file.includes('/test/browser/')

prepare()
// Who lacks one hears so before all other tests have run.
if (wanted.some(inBrowser)) chromium()
if (!words.length)
  console.log(`Types and lint, then ${wanted.length} files of tests, which takes some minutes …`)
const results = words.length ? [] : check().map((sound) => (sound ? 'sound' : 'failed'))

const { startVitest } = await import('vitest/node')
// One after the other: a client that cannot be built stops only the tests that need it.
for (const [project, files] of [
  ['!browser', wanted.filter((file) => !inBrowser(file))],
  ['browser', wanted.filter(inBrowser)],
]) {
  if (!files.length) continue
  const vitest = await startVitest('test', words.length ? files : [], {
    project,
    watch: false,
    reporters: ['dot'],
  })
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
