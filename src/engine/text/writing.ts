import { type Color, colorText } from '../color'
import { type Font, fontText } from './font'

/** A rim around letters, drawn beneath them. */
export interface Rim {
  readonly color: Color
  /** How far it reaches beyond the letters. */
  readonly width: number
}

/** Letters of one look in a line. */
export interface Letters {
  readonly text: string
  /** From the line's start. */
  readonly x: number
  readonly color: Color
  readonly rim: Rim | undefined
}

/** One line of text as it is drawn, measured from the node's anchor point. */
export class Writing {
  /** Writings with the same look are the same picture, wherever they stand. */
  readonly look: string
  /** How far rims and tall letters reach beyond the line's room. */
  readonly margin: number

  constructor(
    readonly font: Font,
    readonly letters: readonly Letters[],
    readonly left: number,
    readonly top: number,
    readonly width: number,
    /** The letters stand in the middle of this height. */
    readonly height: number,
  ) {
    let look = `${fontText(font)}/${height}`
    let rims = 0
    for (const { text, x, color, rim } of letters) {
      look += `|${x} ${color} ${rim ? `${rim.color} ${rim.width}` : ''}|${text}`
      if (rim && rim.width > rims) rims = rim.width
    }
    this.look = look
    this.margin = Math.ceil(rims + Math.max(2, (font.size * 1.5 - height) / 2))
  }

  /** Draws it on a page's canvas: the upper left corner of the line's room at 0, 0, with y down. */
  draw(pen: CanvasRenderingContext2D): void {
    pen.font = fontText(this.font)
    pen.textBaseline = 'alphabetic'
    pen.lineJoin = 'round'
    const { fontBoundingBoxAscent: above, fontBoundingBoxDescent: below } = pen.measureText('x')
    const y = (this.height + above - below) / 2
    for (const { text, x, rim } of this.letters) {
      if (!rim) continue
      pen.strokeStyle = colorText(rim.color)
      pen.lineWidth = rim.width * 2
      pen.strokeText(text, x, y)
    }
    for (const { text, x, color } of this.letters) {
      pen.fillStyle = colorText(color)
      pen.fillText(text, x, y)
    }
  }
}
