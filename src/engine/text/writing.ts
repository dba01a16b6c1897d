import { type Color, colorText } from '../color'
import { type Font, fontText } from './font'

/** A rim around letters, drawn beneath them. */
export interface Rim {
  readonly color: Color
  /** How far it reaches beyond the letters. */
  readonly width: number
  /** Of raised letters: a second rim beneath, as much lower as the rim is wide. */
  readonly lip?: Color | undefined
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
      look += `|${x} ${color} ${rim ? `${rim.color} ${rim.width} ${rim.lip}` : ''}|${text}`
      if (rim) rims = Math.max(rims, rim.width * (rim.lip === undefined ? 1 : 2))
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
    const stroke = ({ text, x }: Letters, color: Color, width: number, down = 0) => {
      pen.strokeStyle = colorText(color)
      pen.lineWidth = width * 2
      pen.strokeText(text, x, y + down)
    }
    for (const run of this.letters) {
      const { lip, width = 0 } = run.rim ?? {}
      if (lip !== undefined) stroke(run, lip, width, width)
    }
    for (const run of this.letters) if (run.rim) stroke(run, run.rim.color, run.rim.width)
    for (const { text, x, color, rim } of this.letters) {
      pen.fillStyle = rim?.lip === undefined ? colorText(color) : this.shine(pen, y, color)
      pen.fillText(text, x, y)
    }
  }

  /** From white above into the colour. */
  private shine(pen: CanvasRenderingContext2D, y: number, color: Color): CanvasGradient {
    const shine = pen.createLinearGradient(0, y - this.font.size * 0.55, 0, y)
    shine.addColorStop(0, '#fff')
    shine.addColorStop(1, colorText(color))
    return shine
  }
}
