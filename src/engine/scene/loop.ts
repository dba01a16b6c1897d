import { actions } from '../motion/player'
import { screen } from './changes'
import { faults, guarded } from './faults'
import { runEnds, runStarts, timers, updates } from './life'

/** The steps of a frame, in order. */
const steps = ['touch', 'start', 'timers', 'update', 'actions', 'arrange', 'draw', 'drawn', 'end'] as const
type Step = (typeof steps)[number]

const FRAME = 1 / 60
/** In seconds. No frame comes while the page is hidden; what must not leap on by that time counts no more in one. */
export const LONGEST_FRAME = 0.1

/**
 * The frame loop. In a page it runs by itself, 60 times a second also on faster screens;
 * a test steps it by hand.
 */
export class Loop {
  /** In the order of the steps. */
  private readonly work: { readonly step: Step; readonly run: (dt: number) => void }[] = []
  private drawn: (() => void)[] = []
  private running = false
  private paused = false
  /** Frames stepped so far. */
  frames = 0

  constructor() {
    this.during('start', runStarts)
    this.during('timers', (dt) => timers.tick(dt))
    this.during('update', (dt) => updates.run(dt))
    this.during('actions', (dt) => actions.tick(dt))
    this.during('drawn', () => {
      if (!this.drawn.length) return
      for (const callback of this.drawn.splice(0)) guarded('A call after drawing failed', callback)
    })
    this.during('end', runEnds)
  }

  /** Gives a system of the engine its place in the frame. */
  during(step: Step, run: (dt: number) => void): void {
    this.work.push({ step, run })
    this.work.sort((a, b) => steps.indexOf(a.step) - steps.indexOf(b.step))
  }

  /** Calls once, after the next frame was drawn. */
  afterDraw(callback: () => void): void {
    this.drawn.push(callback)
  }

  /** One frame of `dt` seconds. */
  step(dt = FRAME): void {
    this.frames += 1
    for (let i = 0; i < this.work.length; i++) {
      const { step, run } = this.work[i]!
      try {
        run(dt)
      } catch (error) {
        faults.report(`The frame failed in its step "${step}"`, error)
      }
    }
    screen.time += Math.min(dt, LONGEST_FRAME)
  }

  /** Seconds for which the player has watched. */
  get time(): number {
    return screen.time
  }

  /** Runs with the page's frames until `stop`. */
  run(): void {
    if (this.running) return
    this.running = true
    let last = performance.now()
    let due = last
    const tick = (now: number) => {
      if (!this.running) return
      requestAnimationFrame(tick)
      // A faster screen skips frames; a millisecond early is in time.
      if (now < due - 1) return
      due = Math.max(due + FRAME * 1000, now - FRAME * 1000)
      const dt = (now - last) / 1000
      last = now
      if (!this.paused) this.step(dt)
    }
    requestAnimationFrame(tick)
  }

  stop(): void {
    this.running = false
  }

  /** Holds updates, timers and actions; the network and the host still answer. */
  pause(): void {
    this.paused = true
  }
  resume(): void {
    this.paused = false
  }
  get isPaused(): boolean {
    return this.paused
  }
}

export const loop = new Loop()
