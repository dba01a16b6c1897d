import { TextureSource, type WebGLRenderer } from 'pixi.js'
import type { Line } from './line'

const WIDTH = 2048
const HEIGHT = 512

/** So many pages stay, whatever they hold; of more, those that show little go. */
const PAGES = 4

/** A text that is just growing is printed anew when it is so much larger than it was printed. */
const STRETCH = 1.2

/** One line of text on a page, in its pixels. */
export interface Print {
  readonly page: Page
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
  /** Pixels for one unit of the text. */
  readonly density: number
  /** The last frame that it was seen in. */
  seen: number
}

/** An image full of printed lines: rows of equal height, filled from the left. */
class Page {
  readonly source = new TextureSource({ width: WIDTH, height: HEIGHT, autoGarbageCollect: false })
  readonly prints = new Map<string, Print>()
  gone = false
  private readonly rows: { y: number; height: number; end: number }[] = []
  private top = 0

  /** Undefined when there is no room left. */
  find(width: number, height: number): { x: number; y: number } | undefined {
    let row = this.rows.find((row) => row.height === height && row.end + width <= WIDTH)
    if (!row) {
      if (this.top + height > HEIGHT) return undefined
      row = { y: this.top, height, end: 0 }
      this.rows.push(row)
      this.top += height
    }
    const x = row.end
    row.end += width
    return { x, y: row.y }
  }

  /** Pixels of the prints that were seen in that frame. */
  used(frame: number): number {
    let used = 0
    for (const { seen, width, height } of this.prints.values()) if (seen === frame) used += width * height
    return used
  }

  drop(): void {
    this.gone = true
    this.source.destroy()
  }
}

/**
 * Prints lines of text into images, in just the size in which they are shown. Equal ones are printed once.
 * While a text grows or shrinks, it is shown as it was printed before.
 */
export class Letters {
  private pages: Page[] = []
  private frame = 0
  private printed = false
  private changing = false
  /** The scale of most texts at rest: what appears in motion is likely to end in it. */
  private usual = 0
  private votes = 0
  private readonly pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!

  constructor(private readonly renderer: WebGLRenderer) {}

  /** Before all is drawn anew. */
  begin(): void {
    if (this.pages.length > PAGES) this.tidy()
    this.changing = false
    this.frame += 1
  }

  /** After the last line of a frame. True when some texts are not sharp yet: the next frame shows whether they rest. */
  end(): boolean {
    // The renderer has to learn that other images were bound.
    if (this.printed) this.renderer.texture.resetState()
    this.printed = false
    return this.changing
  }

  /** All texts are printed anew. */
  forget(): void {
    for (const page of this.pages.splice(0)) page.drop()
  }

  /** The image with the line's letters; `scale`: canvas pixels for one of its units. */
  sourceOf(line: Line, scale: number): TextureSource {
    const rests = near(scale, line.scale)
    if (rests) this.vote(scale)
    line.scale = scale
    if (!line.print || line.print.page.gone) {
      this.fill(line, rests || scale > this.usual * STRETCH ? scale : this.usual)
    } else if (!near(scale, line.printed) && (rests || scale > line.printed * STRETCH)) this.fill(line, scale)
    if (!near(scale, line.printed)) this.changing = true
    line.print!.seen = this.frame
    return line.print!.page.source
  }

  private vote(scale: number): void {
    if (near(scale, this.usual)) this.votes = Math.min(this.votes + 1, 50)
    else if (this.votes > 0) this.votes -= 1
    else this.usual = scale
  }

  private fill(line: Line, scale: number): void {
    const print = this.print(line, scale)
    const { x, y, width, height, density } = print
    const { left, top, margin } = line.writing
    line.print = print
    line.printed = scale
    line.fit(left - margin, top + margin, width / density, height / density, x, y, density)
  }

  private tidy(): void {
    // What goes is printed into the last one.
    const little = this.pages.slice(0, -1).filter((page) => page.used(this.frame) < (WIDTH * HEIGHT) / 4)
    for (const page of little.slice(0, this.pages.length - PAGES)) page.drop()
    this.pages = this.pages.filter((page) => !page.gone)
  }

  private print({ writing }: Line, scale: number): Print {
    const across = writing.width + 2 * writing.margin
    const down = writing.height + 2 * writing.margin
    const density = Math.min(scale, (WIDTH - 1) / across, (HEIGHT - 1) / down)
    const look = `${density.toFixed(3)} ${writing.look}`
    for (const page of this.pages) {
      const known = page.prints.get(look)
      if (known) return known
    }
    const width = Math.ceil(across * density)
    const height = Math.ceil(down * density)
    const { page, x, y } = this.find(width + 1, height + 1)
    const print: Print = { page, x, y, width, height, density, seen: 0 }
    page.prints.set(look, print)

    const { pen, renderer } = this
    const { canvas } = pen
    if (canvas.width < width || canvas.height < height) {
      canvas.width = Math.max(canvas.width, width)
      canvas.height = Math.max(canvas.height, height)
    }
    pen.setTransform(1, 0, 0, 1, 0, 0)
    pen.clearRect(0, 0, width, height)
    pen.setTransform(density, 0, 0, density, writing.margin * density, writing.margin * density)
    writing.draw(pen)

    const { gl, texture } = renderer
    const { texture: image } = texture.getGlSource(page.source)
    gl.bindTexture(gl.TEXTURE_2D, image)
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, width, height, gl.RGBA, gl.UNSIGNED_BYTE, canvas)
    this.printed = true
    return print
  }

  private find(width: number, height: number): { page: Page; x: number; y: number } {
    // Few heights, so that rows fill up.
    const rows = Math.ceil(height / 4) * 4
    for (const page of this.pages) {
      const place = page.find(width, rows)
      if (place) return { page, ...place }
    }
    const page = new Page()
    this.pages.push(page)
    // Others may be of no use any more, which only a whole frame can tell.
    this.changing = true
    return { page, ...page.find(width, Math.min(rows, HEIGHT))! }
  }
}

function near(a: number, b: number): boolean {
  return Math.abs(a - b) < 0.001
}
