import { defineElement, nodeRecord } from '../build/elements'
import { registerKind } from '../build/kinds'
import { type Fit, HorizontalAlign, Lettering, VerticalAlign } from './lettering'
import { breakLines, cutLines, drawn, evenLines, widest, widestWord } from './lines'
import { fontOf, holdsWidth, rimRecords, type TextProps, type TextRecord, textRecord } from './records'

/** What a label does with a text that has no room. */
export const Overflow = {
  /** There is always room: the node takes the text's size. */
  none: 0,
  /** The text is broken into lines; what does not fit the node is cut, with an ellipsis. */
  clamp: 1,
  /** The same, but first the letters become a little smaller. */
  shrink: 2,
  /** The text is broken into lines, and the node becomes as high as they need. */
  resizeHeight: 3,
} as const

/** Letters shrink to this share of their size at most, and not below the least that can be read. */
const SHRUNK = 0.85
const READABLE = 20

/** Shows a text in one look. */
export class Label extends Lettering {
  #overflow: number = Overflow.none

  get overflow(): number {
    return this.#overflow
  }
  set overflow(overflow: number) {
    if (overflow === this.#overflow) return
    this.#overflow = overflow
    this.refit()
  }

  protected override fit(): Fit {
    const { node, font, string } = this
    const free = this.#overflow === Overflow.none
    if (!free && this.#overflow !== Overflow.resizeHeight) return this.#fitInto(node.width, node.height)
    const lines = evenLines([{ text: drawn(string) }], font, free ? 0 : node.width)
    const width = free ? widest(lines) : node.width
    return { lines, font, width, height: lines.length * this.lineHeight, free }
  }

  #fitInto(width: number, height: number): Fit {
    const { font, lineHeight } = this
    const run = { text: drawn(this.string) }
    const least = this.#overflow === Overflow.shrink ? Math.max(READABLE, font.size * SHRUNK) : font.size
    for (let size = font.size; ; size -= 1) {
      const smaller = { ...font, size, lineHeight: (lineHeight * size) / font.size }
      const lines = breakLines([run], smaller, width)
      const rows = Math.max(1, Math.floor(height / smaller.lineHeight + 0.01))
      const fits = lines.length <= rows
      const whole = fits && (lines.length === 1 || widestWord([run], smaller) <= width)
      if (!whole && size - 1 >= least) continue
      let shown = lines
      if (!fits) shown = cutLines(lines, rows, run, smaller, width)
      else if (lines.length > 1) shown = evenLines([run], smaller, width)
      return { lines: shown, font: smaller, width, height, free: false }
    }
  }
}

declare module '../build/record' {
  interface ComponentRecords {
    label: LabelRecord
  }
}

interface LabelRecord extends TextRecord {
  /** Overflow. */
  o?: number
  /** Vertical alignment. */
  v?: number
}

registerKind('label', {
  type: Label,
  fill(label, record) {
    const { node } = label
    // First, since without it the node would take the size of the empty text.
    label.overflow = record.o ?? Overflow.none
    label.font = fontOf(record)
    if (!node.height) node.height = label.lineHeight
    label.verticalAlign = record.v ?? VerticalAlign.top
    label.horizontalAlign = record.h ?? HorizontalAlign.left
    label.string = record.str ?? ''
  },
  describe: (label) => ({
    ...label.font,
    str: label.string,
    o: label.overflow,
    v: label.verticalAlign,
    h: label.horizontalAlign,
  }),
})

declare module '../build/elements' {
  interface Elements {
    /**
     * A text in one look. Its node is as big as the text; with a width the text is broken into lines,
     * with a height as well it is cut.
     */
    label: TextProps & {
      valign?: keyof typeof VerticalAlign
      overflow?: keyof typeof Overflow
    }
  }
}

defineElement('label', (props) => {
  const { cover, height, valign } = props
  const fixed = cover || height !== undefined ? 'clamp' : 'resizeHeight'
  const { overflow = holdsWidth(props) ? fixed : 'none' } = props
  const record: LabelRecord = textRecord(props)
  if (overflow !== 'none') record.o = Overflow[overflow]
  if (valign) record.v = VerticalAlign[valign]
  return nodeRecord(props, { type: 'label', ...record }, ...rimRecords(props))
})
