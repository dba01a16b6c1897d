// A new build leaves the files of the one before: open pages still ask for their scripts.
import { existsSync, readdirSync, rmSync, statSync, utimesSync } from 'node:fs'

/** Milliseconds that they stay once they are replaced. */
const STAY = 3 * 24 * 60 * 60 * 1000
/** One build writes its files within this time. */
const WRITING = 60 * 1000

/** Before each build: the files of the last one are replaced now, and those that were long ago go. */
export function clearOldFiles(client) {
  if (!['index.html', 'assets'].every((part) => existsSync(`${client}/${part}`))) return
  const lastBuild = statSync(`${client}/index.html`).mtimeMs - WRITING
  const replaced = Date.now() - WRITING
  for (const name of readdirSync(`${client}/assets`)) {
    const file = `${client}/assets/${name}`
    const { mtimeMs } = statSync(file)
    if (mtimeMs > lastBuild) utimesSync(file, replaced / 1000, replaced / 1000)
    else if (replaced - mtimeMs > STAY) rmSync(file, { recursive: true })
  }
}
