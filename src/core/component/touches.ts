import { aimedAt, type Finger, type FingerEvent, loop, stage, TouchTarget, type Vec2 } from '#engine'
import { globals } from '../../global'
import { SILENCE } from '../../mgrs/requests'
import { Button, hasty } from './button'

/**
 * What comes or goes beneath a finger takes no tap for so many seconds; what pays takes none for longer, nor after its
 * price has changed or was paid. The times of frames add up to a hair less than round seconds.
 */
const [MOMENT, PAYING] = [0.299, 0.999]
/** Who pauses after a tap has seen what a quick answer to it has changed. */
const QUICK = 0.5
/** In window units: a tap so near the last one is meant for the same thing. */
const NEAR = 44
/** After so many seconds the last tap is forgotten, but for what pays: an answer may come much later. */
const LONG = 3

/**
 * Hears every touch before the nodes below it. None gets through while `StopTouch` is set, and none that repeats the
 * last tap where that now means something else.
 */
export class Touches extends TouchTarget {
  private last: Finger | undefined
  private readonly strays = new WeakSet<Finger>()
  private restedAt = Number.NEGATIVE_INFINITY
  private paidAt = Number.NEGATIVE_INFINITY
  /** Who goes on tapping doesn't look at what lies there now. */
  private hurried: Finger | undefined

  override hear(event: FingerEvent): void {
    const { type, finger, phase } = event
    if (phase !== 'capture') return
    if (type === 'touch-start') {
      const slip = this.slipAt(finger.start)
      if (slip === 'stray') this.strays.add(finger)
      else if (slip) hasty.add(finger)
      if (slip) this.hurried = finger
      else this.last = finger
    }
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

  /** A stray touch is meant for what has gone. A hasty one comes too soon to pay, but may still drag a list. */
  slipAt(point: Vec2): 'stray' | 'hasty' | undefined {
    const now = aimedAt(stage.scene, point).find(({ passTouches }) => !passTouches)
    const button = now?.getComponent(Button)
    const last = this.lastNear(point, button?.costsNow ? SILENCE : LONG)
    const before = last?.takers.at(-1)?.path[0]
    const isOther = now !== before
    const pays = !!(isOther ? button?.costsNow : button?.paysNow)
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
    if (!button || !pays) return undefined
    if (Math.min(rested, since(this.hurriedAt)) < PAYING) return 'hasty'
    const changed = Math.min(turned, since(button.pricedAt, this.paidAt))
    const tapped = last ? loop.time - last.began : Infinity
    const isSeen = tapped >= PAYING && tapped - changed < QUICK
    return changed < PAYING && !isSeen ? 'hasty' : undefined
  }

  private get hurriedAt(): number {
    const { hurried } = this
    return hurried && hurried.travel <= NEAR ? hurried.began : Number.NEGATIVE_INFINITY
  }

  private lastNear({ x, y }: Vec2, seconds: number): Finger | undefined {
    const { last, hurriedAt } = this
    if (!last || last.travel > NEAR || Math.hypot(x - last.point.x, y - last.point.y) > NEAR) return undefined
    return loop.time - Math.max(last.began, hurriedAt) > seconds ? undefined : last
  }
}
