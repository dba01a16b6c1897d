import { registerKind } from '../build/kinds'
import { type Color, type ColorLike, colorParts, toColor } from '../color'
import { Change } from '../scene/changes'
import { Component } from '../scene/component'

/** Draws a rim beneath the letters of its node's text. */
export class LabelOutline extends Component {
  #color: Color = 0
  #width = 2

  get color(): Color {
    return this.#color
  }
  set color(color: ColorLike) {
    const read = toColor(color)
    if (read === this.#color) return
    this.#color = read
    this.node?.mark(Change.paint)
  }

  /** How far it reaches beyond the letters. */
  get width(): number {
    return this.#width
  }
  set width(width: number) {
    if (width === this.#width) return
    this.#width = width
    this.node?.mark(Change.paint)
  }

  #lip: Color | undefined

  /** Raises the letters: they fade from white into their colour, and stand on a lip of this one. */
  get lip(): Color | undefined {
    return this.#lip
  }
  set lip(lip: ColorLike | undefined) {
    const read = lip === undefined ? undefined : toColor(lip)
    if (read === this.#lip) return
    this.#lip = read
    this.node?.mark(Change.paint)
  }
}

declare module '../build/record' {
  interface ComponentRecords {
    labeloutline: { col?: ColorRecord; w?: number; lip?: ColorRecord }
  }
}

registerKind('labeloutline', {
  type: LabelOutline,
  fill(outline, { col, w, lip }) {
    outline.color = col ?? 0xffffff
    outline.width = w ?? 2
    outline.lip = lip
  },
  describe: ({ color, width, lip }) => ({
    col: colorParts(color),
    w: width,
    ...(lip === undefined ? {} : { lip: colorParts(lip) }),
  }),
})
