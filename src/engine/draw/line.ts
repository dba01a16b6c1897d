import { Patch } from '../picture/patch'
import type { Writing } from '../text/writing'
import type { Print } from './letters'

/** A line of text as a picture. */
export class Line extends Patch {
  /** Where its letters were printed last. */
  print: Print | undefined
  /** Canvas pixels for one of its units, when it was printed and when it was seen last. */
  printed = 0
  scale = 0

  constructor(readonly writing: Writing) {
    const { vertices, indices } = Patch.rects(1)
    super(vertices, indices)
    const { left, top, width, height, margin } = writing
    this.fit(left - margin, top + margin, width + 2 * margin, height + 2 * margin)
    this.measure()
  }

  /** Shows a piece of an image, which begins there, at that size. */
  fit(left: number, top: number, width: number, height: number, x = 0, y = 0, density = 1): void {
    this.setRect(
      0,
      { from: left, to: left + width, first: x, last: x + width * density },
      { from: top, to: top - height, first: y, last: y + height * density },
    )
  }
}
