import type { Movement, SkeletonEvent } from './data'

/** A movement on its way through a track. */
export interface TrackEntry {
  readonly movement: Movement
  readonly track: number
  readonly loops: boolean
  /** Seconds into the present pass. */
  time: number
  /** Seconds that it still waits for its start. */
  delay: number
}

export interface TrackListener {
  /** Another movement is about to begin. */
  starting(): void
  passed(entry: TrackEntry): void
  signalled(event: SkeletonEvent, entry: TrackEntry): void
}

/** Plays movements one after the other. The last one stays as it ended. */
export class Track {
  entry: TrackEntry | undefined
  private readonly waiting: TrackEntry[] = []
  /** The present movement has made way for the next one, whose delay runs. */
  private free = true
  private over = false

  constructor(private readonly listener: TrackListener) {}

  /** At once, in place of all that plays or waits here. */
  play(entry: TrackEntry): void {
    this.waiting.length = 0
    this.start(entry)
  }

  /** After what waits already. */
  queue(entry: TrackEntry): void {
    this.waiting.push(entry)
    if (this.over) this.free = true
    if (this.free && this.waiting[0] === entry && entry.delay <= 0) this.startNext()
  }

  clear(): void {
    this.waiting.length = 0
    this.entry = undefined
    this.free = true
  }

  /** False when nothing moved. */
  advance(seconds: number): boolean {
    const { entry } = this
    const moves = entry !== undefined && !this.over
    if (moves) this.run(entry, seconds)
    const next = this.waiting[0]
    if (!next || !this.free || this.entry !== entry) return moves
    next.delay -= seconds
    if (next.delay > 0) return moves
    this.startNext()
    return true
  }

  private start(entry: TrackEntry): void {
    this.listener.starting()
    this.entry = entry
    this.free = false
    this.over = false
    this.signal(entry, -1, 0)
  }

  private startNext(): void {
    this.start(this.waiting.shift()!)
  }

  private run(entry: TrackEntry, seconds: number): void {
    const { duration } = entry.movement
    let from = entry.time
    entry.time += seconds
    while (entry.time >= duration) {
      this.signal(entry, from, duration)
      from = -1
      this.over = !entry.loops
      this.free = this.waiting.length > 0
      entry.time = entry.loops && duration > 0 ? entry.time - duration : duration
      this.listener.passed(entry)
      if (this.entry !== entry || this.over || !duration) return
    }
    this.signal(entry, from, entry.time)
  }

  /** The events after one moment, up to another. */
  private signal(entry: TrackEntry, after: number, until: number): void {
    for (const event of entry.movement.events) {
      if (event.time > after && event.time <= until) this.listener.signalled(event, entry)
    }
  }
}
