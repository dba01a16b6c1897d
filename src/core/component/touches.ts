import { type Finger, type FingerEvent, TouchTarget } from '#engine'
import { globals } from '../../global'

/** The second half of a double tap comes so many seconds and window units from the first. */
const SOON = 0.25
const NEAR = 44

/**
 * Hears every touch before the nodes below it. None gets through while `StopTouch` is set, and no second half of a
 * double tap whose first half has closed a window: it would reach what lay beneath.
 */
export class Touches extends TouchTarget {
  private last: Finger | undefined
  private stray: Finger | undefined

  override hear(event: FingerEvent): void {
    const { type, finger } = event
    if (type === 'touch-start' && this.isStray(finger)) this.stray = finger
    if (globals.StopTouch || finger === this.stray) event.stop()
    else if (type === 'touch-end') {
      this.last = finger
      this.scheduleOnce(this.forget, SOON)
    }
  }

  private isStray({ start }: Finger): boolean {
    if (!this.last) return false
    const { point, takers } = this.last
    const touched = takers.at(-1)?.path[0]
    return !touched?.activeInHierarchy && Math.hypot(start.x - point.x, start.y - point.y) < NEAR
  }

  private readonly forget = (): void => {
    this.last = undefined
  }
}
