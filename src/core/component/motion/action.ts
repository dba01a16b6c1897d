import {
  Component,
  call,
  forever,
  type Node,
  type Running,
  type Action as Step,
  sequence,
  wait,
} from '#engine'
import { heard } from './heard'

/** The grain of the start delay, in seconds. */
const CHECK = 0.2

/** The base of simple motions that a layout gives to a node. Each kind answers its steps. */
export abstract class Action extends Component {
  target: Node | null = this.node
  /** Starts by itself. */
  loadRun = true
  /** Seconds before the start. */
  delay = 0
  /** Seconds of one step. */
  time = 0
  forever = false
  /** Seconds of rest after the motion. */
  nextDelay = 0
  /** Ends where it began. */
  endToOrig = false
  /** Whether the motion may put the node where it begins. */
  isSetOrig = true
  private running: Running | undefined
  private waiting: Step | undefined
  private waited = 0
  private paused = false

  /** A new value in the record begins the motion anew. */
  protected readonly heard = <T extends object>(record: T): T => heard(record, () => this.run())

  protected abstract _setAction(target: Node): Step[]
  /** Puts the target back to its start. */
  protected abstract toOrig(target: Node): void

  override onLoad(): void {
    if (this.loadRun) this.run()
  }

  setTarget(node: Node): void {
    this.target = node
  }
  setDelay(seconds: number): void {
    this.delay = Math.abs(seconds)
  }
  setTime(seconds: number): void {
    this.time = Math.abs(seconds)
  }
  setForever(on: boolean): void {
    this.forever = on
  }
  setNextDelay(seconds: number): void {
    this.nextDelay = Math.max(0, seconds)
  }
  setEndToOrig(on: boolean): void {
    this.endToOrig = on
  }

  /** Begins anew. */
  run(): void {
    const { target } = this
    this.stop()
    if (!target?.isValid) return
    const steps = this._setAction(target)
    if (this.endToOrig) steps.push(call(() => this.toOrig(target)))
    if (this.nextDelay > 0) steps.push(wait(this.nextDelay))
    if (steps.length) this.play(this.forever ? forever(sequence(...steps)) : sequence(...steps), this.delay)
  }

  protected play(motion: Step, delay: number): void {
    if (this.paused) this.resume()
    if (delay <= 0) {
      this.running = this.target?.runAction(motion)
      return
    }
    this.waiting = motion
    this.waited = 0
    this.schedule(this.check, CHECK)
  }

  /** Holds all motions of the target, also those of others. */
  pause(): void {
    this.paused = true
    this.target?.pauseAllActions()
  }
  resume(): void {
    this.paused = false
    this.target?.resumeAllActions()
  }

  /** The target stays where it is. */
  stop(): void {
    this.unschedule(this.check)
    this.waiting = undefined
    if (this.running) this.target?.stopAction(this.running)
    this.running = undefined
  }

  private readonly check = (): void => {
    if (this.paused || !this.waiting) return
    this.waited += CHECK
    if (this.waited < this.delay) return
    this.unschedule(this.check)
    this.play(this.waiting, 0)
  }
}
