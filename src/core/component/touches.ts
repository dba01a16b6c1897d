import {
  aimedAt,
  type Finger,
  type FingerEvent,
  loop,
  type Node,
  stage,
  TouchTarget,
  type Vec2,
} from '#engine'
import { globals } from '../../global'
import { SILENCE } from '../../mgrs/requests'
import { zqx } from '../../zqx'
import { Button, hasty } from './button'

// All times are in seconds, and a hair less than round ones: the times of frames add up to that.

/** What has only just come or gone beneath a finger takes no tap: nobody can have meant it. */
const MOMENT = 0.299
/** What has changed since the last tap has to be seen for so long before the next one pays … */
const SEEN = 0.499
/** … and the finger has to pause: on the same button, or where something else lay. */
const [AGAIN, ANEW] = [0.849, 0.999]
/** In window units: a tap so near the last one is meant for the same thing. */
const NEAR = 44

/** What takes a touch there. */
const topAt = (point: Vec2) => aimedAt(stage.scene, point).find(({ passTouches }) => !passTouches)
const pressedBy = (finger: Finger | undefined) => finger?.takers.at(-1)?.path[0]
const buttonOf = (finger: Finger) => pressedBy(finger)?.getComponent(Button)

/**
 * Hears every touch before the nodes below it. None gets through while `StopTouch` is set, and none that repeats the
 * last tap where that now means something else.
 */
export class Touches extends TouchTarget {
  private latest: Finger | undefined
  /** The last touch before it that counted. */
  private before: Finger | undefined
  /** The latest came after a pause. */
  private isCalm = false
  private readonly strays = new WeakSet<Finger>()
  private restedAt = Number.NEGATIVE_INFINITY

  override hear(event: FingerEvent): void {
    const { type, finger, phase } = event
    if (phase !== 'capture') return
    if (type === 'touch-start') {
      const slip = this.slipAt(finger.start)
      if (slip) hasty.add(finger)
      if (slip === 'stray') this.strays.add(finger)
      this.before = this.last
      this.isCalm = !!this.latest && finger.began - this.latest.began >= AGAIN
      this.latest = finger
    } else if (finger === this.latest && finger.travel > NEAR && !buttonOf(finger)?.pressed) {
      // Who drags something looks, but not in a hurry.
      this.latest = hasty.has(finger) ? this.before : undefined
    } else if (type === 'touch-end' && this.isOutdated(finger)) hasty.add(finger)
    if (globals.StopTouch || this.strays.has(finger)) event.stop()
  }

  /** Something that lay over the whole game has gone. */
  rest(): void {
    this.restedAt = loop.time
  }

  /** There is no connection before the login. */
  private get spentAt(): number {
    return zqx.Net?.requests.spentAt ?? Number.NEGATIVE_INFINITY
  }

  /** The last touch that counted. */
  private get last(): Finger | undefined {
    return this.latest && hasty.has(this.latest) ? this.before : this.latest
  }

  /** A stray touch is meant for what has gone. A hasty one comes too soon to pay, but may still drag a list. */
  slipAt(point: Vec2): 'stray' | 'hasty' | undefined {
    const { latest } = this
    const now = topAt(point)
    const button = now?.getComponent(Button)
    const last = this.lastFor(point, now)
    const old = pressedBy(last)
    const isOther = now !== old
    /** Seconds since something that has happened after the last tap. */
    const since = (time: number | false | undefined) =>
      last && time && time >= last.began ? loop.time - time : Number.POSITIVE_INFINITY
    // Who counts, chooses or reads on taps the same thing as fast as they like.
    const came = since((isOther || button?.isDeliberate) && now?._turned)
    const gone = since(isOther && !old?.activeInHierarchy && old?._turned)
    const rested = loop.time - this.restedAt
    if (Math.min(rested, came, gone) < MOMENT) return 'stray'
    if (!button || !(isOther ? button.costsNow : button.paysNow)) return undefined
    if (rested < ANEW) return 'hasty'
    const changed = Math.min(came, gone, since(button.pricedAt), since(this.spentAt))
    if (!latest || changed === Number.POSITIVE_INFINITY) return undefined
    // Who calmly taps away what lay over the button needs to be refused only once.
    const isTold = this.isCalm && pressedBy(latest) === now && came === Number.POSITIVE_INFINITY
    const paused = loop.time - latest.began >= (isOther && !isTold ? ANEW : AGAIN)
    return paused && changed >= SEEN ? undefined : 'hasty'
  }

  /** Since the finger went down, something has come over what it was to pay for, or the last payment was answered. */
  private isOutdated(finger: Finger): boolean {
    const button = buttonOf(finger)
    if (!button?.costsNow) return false
    const { node, paysNow } = button
    const top = topAt(finger.point)
    if (top && top !== node && top._turned > finger.began) return true
    return paysNow && pressedBy(this.before) === node && this.spentAt > finger.began
  }

  /** The last tap, if this one is for the same: a wide button is one thing. */
  private lastFor({ x, y }: Vec2, now: Node | undefined): Finger | undefined {
    const { last, latest } = this
    if (!last || !latest || loop.time - latest.began > SILENCE) return undefined
    const isNear = Math.hypot(x - last.point.x, y - last.point.y) <= NEAR
    return isNear || pressedBy(last) === now ? last : undefined
  }
}
