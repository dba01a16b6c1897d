// What every command needs before it starts: the packages and the generated code.
// Uses nothing but Node itself, since on a fresh clone there is nothing else.
import { execSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { delimiter, join, sep } from 'node:path'
import { fileURLToPath } from 'node:url'
import { writeDoors } from './doors.mjs'
import { writeProtocol } from './proto.mjs'

export const root = fileURLToPath(new URL('..', import.meta.url))

/** Ends the command with one sentence that says what is wrong and what to do. */
export function fail(sentence) {
  console.error(sentence)
  process.exit(1)
}

// So that the commands of the packages need no npx, which takes longer than some of them.
process.env.PATH = [join(root, 'node_modules/.bin'), process.env.PATH].join(delimiter)

/** Runs a command line in the project's folder with its output shown; tells whether it succeeded. */
export function run(line) {
  try {
    execSync(line, { cwd: root, stdio: ['ignore', 'inherit', 'inherit'] })
    return true
  } catch {
    return false
  }
}

/** The test files with one of these words in their path, or all; with "/" also on Windows, since they serve as patterns. */
export const testFiles = (words) =>
  readdirSync(join(root, 'test'), { recursive: true })
    .map((file) => join(root, 'test', file).replaceAll(sep, '/'))
    .filter((file) => /\.test\.tsx?$/.test(file))
    .filter(
      (file) =>
        !words.length || words.some((word) => file.slice(root.length).includes(word.replaceAll(sep, '/'))),
    )

/** Journeys are tests in the words of `test/play`. */
export const isJourney = (file) => /\/play'/.test(readFileSync(file, 'utf8'))

const packagesOf = (lock) => JSON.parse(readFileSync(`${root}/${lock}`, 'utf8')).packages

function packagesAreInstalled() {
  if (!existsSync(`${root}/node_modules/.package-lock.json`)) return false
  const installed = packagesOf('node_modules/.package-lock.json')
  // Two installations at once leave npm's list whole, and empty packages.
  if (!Object.keys(installed).every((path) => existsSync(`${root}/${path}/package.json`))) return false
  return Object.entries(packagesOf('package-lock.json')).every(
    ([path, wanted]) => path === '' || wanted.optional || installed[path]?.version === wanted.version,
  )
}

export function prepare() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  if (major < 20 || (major === 20 && minor < 19)) {
    fail(`This project needs Node 20.19 or newer; this is ${process.versions.node}.`)
  }
  if (!packagesAreInstalled()) {
    console.log('Installing the packages …')
    if (!run('npm ci --prefer-offline --no-audit --no-fund')) {
      fail('The packages could not be installed: see the lines of npm above, then try again.')
    }
  }
  try {
    writeProtocol()
    writeDoors()
  } catch (error) {
    fail(error.message)
  }
}
