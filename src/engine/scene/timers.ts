import { faults } from './faults'

interface Timer {
  readonly owner: object
  readonly callback: () => void
  readonly interval: number
  /** Runs left; Infinity for a timer without end. */
  runs: number
  elapsed: number
  live: boolean
}

/** Sums of frame times fall short of round seconds by less than this. */
const GRAIN = 1e-6

/**
 * One-shot and repeating calls in seconds of frame time, for any object.
 * The same callback of one owner has one timer: asking again replaces it.
 */
export class Timers {
  private all: Timer[] = []
  private byOwner = new Map<object, Timer[]>()

  /** `resting` tells whether an owner's time stands still now. */
  constructor(private readonly resting: (owner: object) => boolean) {}

  once(owner: object, callback: () => void, seconds = 0): void {
    this.every(owner, callback, seconds, 1)
  }

  /** First run after one interval; an interval of 0 runs in every frame. */
  every(owner: object, callback: () => void, seconds: number, runs = Number.POSITIVE_INFINITY): void {
    this.stop(owner, callback)
    const timer: Timer = { owner, callback, interval: seconds, runs, elapsed: 0, live: true }
    this.all.push(timer)
    const own = this.byOwner.get(owner)
    if (own) own.push(timer)
    else this.byOwner.set(owner, [timer])
  }

  stop(owner: object, callback: () => void): void {
    const own = this.byOwner.get(owner)
    const timer = own?.find((entry) => entry.callback === callback)
    if (!own || !timer) return
    timer.live = false
    own.splice(own.indexOf(timer), 1)
    if (!own.length) this.byOwner.delete(owner)
  }

  stopAll(owner: object): void {
    for (const timer of this.byOwner.get(owner) ?? []) timer.live = false
    this.byOwner.delete(owner)
  }

  has(owner: object, callback: () => void): boolean {
    return this.byOwner.get(owner)?.some((timer) => timer.callback === callback) ?? false
  }

  get count(): number {
    return this.all.reduce((sum, timer) => sum + (timer.live ? 1 : 0), 0)
  }

  /** A timer made during the tick waits for the next one. */
  tick(dt: number): void {
    const { all } = this
    const end = all.length
    let kept = 0
    for (let i = 0; i < end; i++) {
      const timer = all[i]!
      if (timer.live && !this.resting(timer.owner)) this.advance(timer, dt)
      if (timer.live) all[kept++] = timer
    }
    if (kept < end) all.splice(kept, end - kept)
  }

  private advance(timer: Timer, dt: number): void {
    timer.elapsed += dt
    if (timer.elapsed + GRAIN < timer.interval) return
    // The overshoot counts for the next run, so a repeating timer does not drift.
    timer.elapsed = timer.interval > 0 ? Math.max(0, timer.elapsed - timer.interval) % timer.interval : 0
    timer.runs -= 1
    if (timer.runs <= 0) this.stop(timer.owner, timer.callback)
    try {
      timer.callback()
    } catch (error) {
      faults.report('A timer failed', error)
    }
  }
}
