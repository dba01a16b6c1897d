import { type FingerEvent, TouchTarget } from '#engine'
import { globals } from '../../global'

/** While `StopTouch` is set, no node below it hears a touch. */
export class Touches extends TouchTarget {
  override hear(event: FingerEvent): void {
    if (globals.StopTouch) event.stop()
  }
}
