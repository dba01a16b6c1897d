import { aimedAt, type Finger, type FingerEvent, loop, stage, TouchTarget, type Vec2 } from '#engine'
import { globals } from '../../global'
import { SILENCE } from '../../mgrs/requests'
import { Button } from './button'

/**
 * What comes, goes or changes beneath a finger takes no tap for so many seconds; what pays takes none for longer, nor
 * after it has paid.
 */
const [MOMENT, PAYING] = [0.3, 1]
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

  override hear(event: FingerEvent): void {
    const { type, finger, phase } = event
    if (phase !== 'capture') return
    if (type === 'touch-start') {
      if (this.isStray(finger.start)) this.strays.add(finger)
      else {
        this.last = finger
      }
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

  isStray(point: Vec2): boolean {
    const now = aimedAt(stage.scene, point).find(({ passTouches }) => !passTouches)
    const button = now?.getComponent(Button)
    const pays = !!button?.paysNow
    const isRecent = (time: number) => loop.time - time < (pays ? PAYING : MOMENT)
    if (isRecent(this.restedAt)) return true
    const { last } = this
    if (!last || last.travel > NEAR || Math.hypot(point.x - last.point.x, point.y - last.point.y) > NEAR)
      return false
    if (loop.time - last.began > (pays ? SILENCE : LONG)) return false
    const isNew = (time: number) => time >= last.began && isRecent(time)
    const before = last.takers.at(-1)?.path[0]
    const deliberate = !!button?.clickDelay && !button.loginTouch
    // Who counts, chooses or reads on taps the same thing as fast as they like.
    if (now === before && !deliberate) return false
    if (now && isNew(now._turned)) return true
    if (before && !before.activeInHierarchy && isNew(before._turned)) return true
    return (deliberate && isNew(button.pricedAt)) || (pays && isNew(this.paidAt))
  }
}
