// npm run check: types and lint, of what has changed since they were last found sound.
import { mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { argv } from 'node:process'
import { fileURLToPath } from 'node:url'
import { prepare, root, run } from './setup.mjs'

const LINTED = join(root, '.cache/linted')
/** A change of these concerns every file. */
const RULES = ['biome.json', 'package-lock.json']
const MANY = 500

function lastLinted() {
  try {
    return Number(readFileSync(LINTED, 'utf8'))
  } catch {
    return 0
  }
}

/** The files to lint again, as the end of a command line; none stand for all. */
function unlinted() {
  const last = lastLinted()
  // Also new when a file is moved.
  const isNew = (file) => statSync(join(root, file)).ctimeMs > last
  if (RULES.some(isNew)) return ''
  const own = ['src', 'sandbox', 'test', 'tools', 'bench'].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true }).map((file) => join(folder, file)),
  )
  const files = [...own, ...readdirSync(root)].filter((file) => /\.\w+$/.test(file) && isNew(file))
  return files.length > MANY ? '' : ` biome.json ${files.map((file) => `"${file}"`).join(' ')}`
}

function lint(files) {
  const begun = Date.now()
  if (!run(`biome check --no-errors-on-unmatched${files}`)) {
    console.error('"npx biome check --write" mends formats and the order of imports.')
    return false
  }
  mkdirSync(join(root, '.cache'), { recursive: true })
  writeFileSync(LINTED, String(begun))
  return true
}

/** Whether types and lint are sound; the compiler remembers by itself what it has seen. */
export const check = (files = '') => [run('tsc --singleThreaded'), lint(files)]

if (argv[1] === fileURLToPath(import.meta.url)) {
  prepare()
  process.exit(check(unlinted()).every(Boolean) ? 0 : 1)
}
