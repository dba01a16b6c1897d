import { createHash } from 'node:crypto'
import { readdirSync, readFileSync } from 'node:fs'
import { mkdir, readdir, readFile, rename, rm, stat, writeFile } from 'node:fs/promises'
import { homedir } from 'node:os'
import { dirname, join } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'

const hash = (content: string | Buffer) => createHash('sha256').update(content).digest('hex').slice(0, 32)

/** Changes with every change of the drawing code. */
function version(): string {
  const here = fileURLToPath(new URL('.', import.meta.url))
  const sources = readdirSync(here, { recursive: true, encoding: 'utf8' }).filter((file) =>
    /\.\w+$/.test(file),
  )
  return hash(
    sources
      .sort()
      .map((file) => file + hash(readFileSync(join(here, file))))
      .join(),
  )
}

/** Where the pictures of this drawing code lie: in the system's cache, outside the repository. */
export function cacheFolder(): string {
  const { XDG_CACHE_HOME, LOCALAPPDATA } = process.env
  const own = process.platform === 'darwin' ? 'Library/Caches' : '.cache'
  return join(XDG_CACHE_HOME ?? LOCALAPPDATA ?? join(homedir(), own), 'creature-world-art', version())
}

const WEEK = 7 * 24 * 3600 * 1000

/** Removes what other versions left beside this folder and have not added to for a week. */
export async function clearOld(folder: string): Promise<void> {
  const beside = dirname(folder)
  for (const name of await readdir(beside).catch(() => [])) {
    const other = join(beside, name)
    if (other === folder || !/^[0-9a-f]{32}$/.test(name)) continue
    const { mtimeMs } = await stat(other)
    if (mtimeMs < Date.now() - WEEK) await rm(other, { recursive: true, force: true })
  }
}

/** Files that are made once and then read from disk. Their names never become file names. */
export class Cache {
  private readonly underWay = new Map<string, Promise<Buffer>>()
  private isWanted = false

  constructor(readonly folder: string) {}

  /** Waits until files were asked for and all are there. */
  async rest(): Promise<void> {
    do await setTimeout(1000)
    while (!this.isWanted || this.underWay.size)
  }

  get(name: string, make: () => Promise<Buffer>): Promise<Buffer> {
    this.isWanted = true
    const file = join(this.folder, hash(name))
    const known = this.underWay.get(name)
    if (known) return known
    const body = readFile(file)
      .catch(async () => {
        const made = await make()
        await this.keep(file, made).catch((error) => console.warn(`files are not kept: ${error.message}`))
        return made
      })
      .finally(() => this.underWay.delete(name))
    this.underWay.set(name, body)
    return body
  }

  /** Moved into place when whole, since other processes read the same folder. */
  private async keep(file: string, body: Buffer) {
    const part = `${file}.${process.pid}`
    await mkdir(this.folder, { recursive: true })
    await writeFile(part, body)
    await rename(part, file)
  }
}
