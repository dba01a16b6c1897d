import { guarded } from '../scene/faults'
import { downloadText } from './download'

/** Makes an asset of the file at an address. */
export type FileHandler = (address: string) => Promise<unknown>

/** Assets that hold memory outside the page's own give it back here. */
interface Releasable {
  release(): void
}

type Answer = (error: Error | null, asset?: unknown) => void

/**
 * Files by address, each loaded once and kept until it is released. The address is the asset's id.
 * Answers always come later, also for what is held already.
 */
class Assets {
  /** Downloads that run at the same time. */
  maxDownloads = 32

  private readonly handlers = new Map<string, FileHandler>()
  private readonly held = new Map<string, unknown>()
  private readonly loading = new Map<string, Answer[]>()
  private readonly queue: string[] = []
  private running = 0

  /** Handles files of these extensions (".json"); a later handler replaces an earlier one. */
  handle(extensions: readonly string[], handler: FileHandler): void {
    for (const extension of extensions) this.handlers.set(extension, handler)
  }

  load(address: string, answer: Answer): void {
    const waiting = this.loading.get(address)
    if (waiting) {
      waiting.push(answer)
      return
    }
    if (this.held.has(address)) {
      const asset = this.held.get(address)
      queueMicrotask(() => tell(address, answer, null, asset))
      return
    }
    this.loading.set(address, [answer])
    this.queue.push(address)
    queueMicrotask(() => this.next())
  }

  /** Something is on its way. */
  get busy(): boolean {
    return this.loading.size > 0
  }

  holds(address: string): boolean {
    return this.held.has(address)
  }

  get(address: string): unknown {
    return this.held.get(address)
  }

  release(address: string): void {
    const asset = this.held.get(address)
    this.held.delete(address)
    if (isReleasable(asset)) asset.release()
  }

  private next(): void {
    while (this.running < this.maxDownloads && this.queue.length) {
      const address = this.queue.shift()!
      this.running += 1
      this.handlerOf(address)(address).then(
        (asset) => {
          this.held.set(address, asset)
          this.finish(address, null, asset)
        },
        (error: unknown) => this.finish(address, error instanceof Error ? error : new Error(String(error))),
      )
    }
  }

  private finish(address: string, error: Error | null, asset?: unknown): void {
    this.running -= 1
    const answers = this.loading.get(address) ?? []
    this.loading.delete(address)
    this.next()
    for (const answer of answers) tell(address, answer, error, asset)
  }

  /** A file of an unknown kind arrives as text. */
  private handlerOf(address: string): FileHandler {
    const extension = /\.[a-z0-9]+(?=$|[?#])/i.exec(address)?.[0].toLowerCase() ?? ''
    return this.handlers.get(extension) ?? downloadText
  }
}

function tell(address: string, answer: Answer, error: Error | null, asset: unknown): void {
  guarded(`${address}: its user failed`, () => answer(error, asset))
}

function isReleasable(asset: unknown): asset is Releasable {
  return (
    typeof asset === 'object' && asset !== null && 'release' in asset && typeof asset.release === 'function'
  )
}

export const assets = new Assets()

assets.handle(['.json'], async (address) => JSON.parse(await downloadText(address)) as unknown)
