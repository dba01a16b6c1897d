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
import { Button, hasty } from './button'

// All times are in seconds, and a hair less than round ones: the times of frames add up to that.

/** What has only just come or gone beneath a finger takes no tap: nobody can have meant it. */
const MOMENT = 0.299
/** Where something has changed since the last tap, a tap pays when it could be seen for so long … */
const SEEN = 0.499
/** … and so long after the last touch: on the same button, or where something else lay. */
const [AGAIN, ANEW] = [0.849, 0.999]
/** In window units: a tap so near the last one is meant for the same thing. */
const NEAR = 44

/** What takes a touch there. */
const topAt = (point: Vec2) => aimedAt(stage.scene, point).find(({ passTouches }) => !passTouches)
const pressedBy = (finger: Finger | undefined) => finger?.takers.at(-1)?.path[0]

/**
 * Hears every touch before the nodes below it. None gets through while `StopTouch` is set, and none that repeats the
 * last tap where that now means something else.
 */
export class Touches extends TouchTarget {
  /** The last touch that counted, and the one before. */
  private last: Finger | undefined
  private before: Finger | undefined
  /** The last of all: who goes on tapping what was refused doesn't look. */
  private latest: Finger | undefined
  private readonly strays = new WeakSet<Finger>()
  private restedAt = Number.NEGATIVE_INFINITY
  private paidAt = Number.NEGATIVE_INFINITY

  override hear(event: FingerEvent): void {
    const { type, finger, phase } = event
    if (phase !== 'capture') return
    if (type === 'touch-start') {
      const slip = this.slipAt(finger.start)
      if (slip === 'stray') this.strays.add(finger)
      else if (slip) hasty.add(finger)
      else [this.before, this.last] = [this.last, finger]
      this.latest = finger
    } else if (type === 'touch-end' && this.isOutdated(finger)) hasty.add(finger)
    if (globals.StopTouch || this.strays.has(finger)) event.stop()
  }

  /** Something that lay over the whole game has gone. */
  rest(): void {
    this.restedAt = loop.time
  }

  /** Something that may cost goes out, or its answer has come. */
  paid(): void {
    this.paidAt = loop.time
  }

  /** It was refused: nothing was paid. */
  unpaid(): void {
    this.paidAt = Number.NEGATIVE_INFINITY
  }

  /** A stray touch is meant for what has gone. A hasty one comes too soon to pay, but may still drag a list. */
  slipAt(point: Vec2): 'stray' | 'hasty' | undefined {
    const now = topAt(point)
    const button = now?.getComponent(Button)
    const last = this.lastFor(point, now)
    const before = pressedBy(last)
    const isOther = now !== before
    /** Seconds since the latest of what has happened after the last tap. */
    const since = (...times: (number | false | undefined)[]) =>
      loop.time - Math.max(...times.map((time) => (last && time && time >= last.began ? time : -Infinity)))
    const turned = since(
      // Who counts, chooses or reads on taps the same thing as fast as they like.
      (isOther || button?.isDeliberate) && now?._turned,
      isOther && !before?.activeInHierarchy && before?._turned,
    )
    const rested = loop.time - this.restedAt
    if (Math.min(rested, turned) < MOMENT) return 'stray'
    if (!button || !(isOther ? button.costsNow : button.paysNow)) return undefined
    if (rested < ANEW) return 'hasty'
    const changed = Math.min(turned, since(button.pricedAt, this.paidAt))
    if (changed === Infinity) return undefined
    const { latest } = this
    const touched = since(last?.began, latest && latest.travel <= NEAR && latest.began)
    return changed < SEEN || touched < (isOther ? ANEW : AGAIN) ? 'hasty' : undefined
  }

  /** Since the finger went down, something has come over what it was to pay for, or the last payment was answered. */
  private isOutdated(finger: Finger): boolean {
    const pressed = pressedBy(finger)
    const button = pressed?.getComponent(Button)
    if (!button?.costsNow) return false
    const top = topAt(finger.point)
    const isCovered = !!top && top !== pressed && top._turned > finger.began
    return isCovered || (button.paysNow && pressedBy(this.before) === pressed && this.paidAt > finger.began)
  }

  /** The last tap, if this one is for the same: a wide button is one thing. Who has dragged something since has looked. */
  private lastFor({ x, y }: Vec2, now: Node | undefined): Finger | undefined {
    const { last, latest } = this
    if (!last || !latest || last.travel > NEAR || loop.time - latest.began > SILENCE) return undefined
    const isNear = Math.hypot(x - last.point.x, y - last.point.y) <= NEAR
    return isNear || pressedBy(last) === now ? last : undefined
  }
}
