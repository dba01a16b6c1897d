// Finds the Chromium that draws the browser tests and the benchmarks.
import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'
import { fail, run } from './setup.mjs'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
/** Where macOS and Windows have it, outside of the PATH. */
const PLACES = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  `${process.env.PROGRAMFILES}/Google/Chrome/Application/chrome.exe`,
]

const isProgram = (path) => {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(isProgram)

function find() {
  if (process.env.CHROMIUM) {
    if (isProgram(process.env.CHROMIUM)) return process.env.CHROMIUM
    fail(`CHROMIUM names ${process.env.CHROMIUM}, which is no program.`)
  }
  return NAMES.map(onPath).find(Boolean) ?? PLACES.find(isProgram)
}

/** The path of a Chromium; where it can, it installs one, with a font that has Chinese. */
export function chromium() {
  const found = find()
  if (found) return found
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium …')
    process.env.DEBIAN_FRONTEND = 'noninteractive'
    run('apt-get -qq update')
    run('apt-get -qq install -y --no-install-recommends chromium fonts-noto-cjk')
  }
  return (
    find() ??
    fail('Install Chrome or Chromium (or set CHROMIUM to the path of one): the tests run in a real browser.')
  )
}
