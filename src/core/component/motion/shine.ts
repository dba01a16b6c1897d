import { Component, fadeIn, fadeOut, forever, sequence } from '#engine'

/** Blinks softly for ever. */
export class Shine extends Component {
  /** Seconds to vanish, and to come back; half a second unless set. */
  shineTime = 0

  override onLoad(): void {
    const time = this.shineTime || 0.5
    this.node.runAction(forever(sequence(fadeOut(time), fadeIn(time))))
  }
}
