import { guarded } from '../scene/faults'
import { DownloadError, downloadJson, downloadText } from './download'

/** Makes an asset of the file at an address. */
export type FileHandler = (address: string) => Promise<unknown>

/** Assets that hold memory outside the page's own give it back here. */
interface Releasable {
  release(): void
}

type Answer = (error: Error | null, asset?: unknown) => void

/**
 * What files are for, the most urgent first: the tables and the map, the player's own figure, open screens, the noise
 * of what happens there, the figures on them, those on the map; what nothing shows yet comes last. A download begins
 * only while fewer than its number run: beside few large ones the urgent find room.
 */
const URGENCIES = {
  world: 8,
  player: 8,
  screen: 8,
  effect: 8,
  portrait: 6,
  figure: 4,
  rest: 5,
  sound: 5,
  later: 4,
}
export type Urgency = keyof typeof URGENCIES

/** While a figure waits, one of these runs at a time, so that they are not put off for ever. */
const ASIDE: readonly Urgency[] = ['rest', 'sound']

const order = Object.keys(URGENCIES) as Urgency[]

/** Without the world nobody can play, and who wants a sound again has it looked for again. */
const WORTH_EVERY_TRY: readonly Urgency[] = ['world', 'effect', 'sound']

/** Milliseconds until a file that the server doesn't have is looked for again. */
const ABSENCE = 60_000

interface Order {
  urgency: Urgency
  readonly answers: Answer[]
}

/**
 * Files by address, each loaded once and kept until it is released. The address is the asset's id.
 * Answers always come later, also for what is held already.
 */
class Assets {
  /** Downloads that run at the same time, at most. */
  maxDownloads = 32

  private readonly handlers = new Map<string, FileHandler>()
  private readonly held = new Map<string, unknown>()
  private readonly loading = new Map<string, Order>()
  private readonly queue = new Set<string>()
  /** What the server doesn't have. */
  private readonly absent = new Map<string, DownloadError>()
  private running = 0

  /** Handles files of these extensions (".json"); a later handler replaces an earlier one. */
  handle(extensions: readonly string[], handler: FileHandler): void {
    for (const extension of extensions) this.handlers.set(extension, handler)
  }

  load(address: string, answer: Answer, urgency: Urgency = 'screen'): void {
    const ordered = this.loading.get(address)
    if (ordered) {
      ordered.answers.push(answer)
      this.hurry(address, urgency)
      return
    }
    if (this.held.has(address)) {
      const asset = this.held.get(address)
      queueMicrotask(() => tell(address, answer, null, asset))
      return
    }
    const absence = this.absent.get(address)
    if (absence && !WORTH_EVERY_TRY.includes(urgency)) {
      queueMicrotask(() => tell(address, answer, absence, undefined))
      return
    }
    this.loading.set(address, { urgency, answers: [answer] })
    this.queue.add(address)
    queueMicrotask(() => this.next())
  }

  /** A file on its way is needed for something more urgent too. */
  hurry(address: string, urgency: Urgency): void {
    const ordered = this.loading.get(address)
    if (!ordered || order.indexOf(urgency) >= order.indexOf(ordered.urgency)) return
    ordered.urgency = urgency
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
    for (const urgency of order) {
      for (const address of this.queue) {
        if (this.running >= Math.min(URGENCIES[urgency], this.maxDownloads)) break
        if (this.loading.get(address)?.urgency !== urgency) continue
        if (ASIDE.includes(urgency) && this.has(['figure'], true) && this.has(ASIDE, false)) break
        this.begin(address)
      }
    }
  }

  /** Whether one of these waits, or runs. */
  private has(urgencies: readonly Urgency[], waiting: boolean): boolean {
    return [...this.loading].some(
      ([address, { urgency }]) => urgencies.includes(urgency) && this.queue.has(address) === waiting,
    )
  }

  private begin(address: string): void {
    this.queue.delete(address)
    this.running += 1
    this.handlerOf(address)(address).then(
      (asset) => {
        this.held.set(address, asset)
        this.absent.delete(address)
        this.finish(address, null, asset)
      },
      (error: unknown) => {
        if (error instanceof DownloadError && error.status === 404) this.miss(address, error)
        this.finish(address, error instanceof Error ? error : new Error(String(error)))
      },
    )
  }

  private miss(address: string, error: DownloadError): void {
    this.absent.set(address, error)
    setTimeout(() => this.absent.delete(address), ABSENCE)
  }

  private finish(address: string, error: Error | null, asset?: unknown): void {
    this.running -= 1
    const { answers } = this.loading.get(address)!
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

assets.handle(['.json'], downloadJson)
