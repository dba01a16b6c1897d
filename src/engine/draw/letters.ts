import { TextureSource, type WebGLRenderer } from 'pixi.js'
import type { Line } from './line'

const WIDTH = 2048
const HEIGHT = 1024

/** Pages kept; the oldest goes when another one is needed. */
const PAGES = 5

/** A text is printed anew when it is shown so much larger than it was printed. */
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

  drop(): void {
    this.gone = true
    this.source.destroy()
  }
}

/** Prints lines of text into images. Equal ones are printed once. */
export class Letters {
  /** Canvas pixels for one design unit. */
  private density = 1
  private pages: Page[] = []
  private printed = false
  private readonly pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!

  constructor(private readonly renderer: WebGLRenderer) {}

  /** Before a frame is drawn. */
  begin(density: number): void {
    if (density !== this.density) this.forget()
    this.density = density
    while (this.pages.length > PAGES) this.pages.shift()!.drop()
  }

  /** After the last line of a frame. */
  end(): void {
    // The renderer has to learn that other images were bound.
    if (this.printed) this.renderer.texture.resetState()
    this.printed = false
  }

  /** All texts are printed anew. */
  forget(): void {
    for (const page of this.pages.splice(0)) page.drop()
  }

  /** The image with the line's letters; `scale`: canvas pixels for one of its units. */
  sourceOf(line: Line, scale: number): TextureSource {
    let { print } = line
    if (!print || print.page.gone || scale > print.density * STRETCH) {
      print = line.print = this.print(line, scale)
      const { writing } = line
      const { x, y, width, height, density } = print
      line.fit(
        writing.left - writing.margin,
        writing.top + writing.margin,
        width / density,
        height / density,
        x,
        y,
        density,
      )
    }
    return print.page.source
  }

  private print({ writing }: Line, scale: number): Print {
    const across = writing.width + 2 * writing.margin
    const down = writing.height + 2 * writing.margin
    const wanted = scale > this.density * STRETCH ? scale : this.density
    const density = Math.min(wanted, (WIDTH - 1) / across, (HEIGHT - 1) / down)
    const look = `${density.toFixed(2)} ${writing.look}`
    for (const page of this.pages) {
      const known = page.prints.get(look)
      if (known) return known
    }
    const width = Math.ceil(across * density)
    const height = Math.ceil(down * density)
    const { page, x, y } = this.find(width + 1, height + 1)
    const print: Print = { page, x, y, width, height, density }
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
    return { page, ...page.find(width, Math.min(rows, HEIGHT))! }
  }
}
