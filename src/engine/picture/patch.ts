import type { Color } from '../color'
import type { Rect } from '../geometry'
import type { Texture } from './texture'

/** A stretch of a picture along one axis: from where to where it is seen, and which pixels of the image it shows. */
export interface Span {
  from: number
  to: number
  first: number
  last: number
}

/**
 * Triangles that are cut from an image, or of plain colour without one.
 * Four numbers a corner: x and y from the node's anchor point, then pixels from the image's top left.
 */
export class Patch {
  texture: Texture | undefined
  /** Multiplies the image. */
  color: Color = 0xffffff
  /** 0 to 1. */
  opacity = 1
  /** Its light is added to what lies beneath. */
  glows = false
  grey = false
  /** Only the image's shape is seen, in the one colour. */
  flat = false
  /** So many of the indices are drawn. */
  used: number

  // Around all that is drawn, for the drawing side.
  corners = 0
  middleX = 0
  middleY = 0
  halfWidth = 0
  halfHeight = 0

  constructor(
    readonly vertices: Float32Array,
    /** Three corners a triangle. */
    readonly indices: Uint16Array,
  ) {
    this.used = indices.length
  }

  measure(): void {
    const { vertices, indices, used } = this
    let last = 0
    for (let i = 0; i < used; i++) if (indices[i]! > last) last = indices[i]!
    this.corners = used ? last + 1 : 0
    if (!used) {
      // Of nothing, nothing is seen. Reading past the end would make the browser box every number below.
      this.halfWidth = Number.NaN
      return
    }
    let left = vertices[0]!
    let right = left
    let bottom = vertices[1]!
    let top = bottom
    for (let i = 4; i < this.corners * 4; i += 4) {
      const x = vertices[i]!
      const y = vertices[i + 1]!
      if (x < left) left = x
      else if (x > right) right = x
      if (y < bottom) bottom = y
      else if (y > top) top = y
    }
    this.middleX = (left + right) / 2
    this.middleY = (bottom + top) / 2
    this.halfWidth = (right - left) / 2
    this.halfHeight = (top - bottom) / 2
  }

  /** One rectangle of plain colour. */
  static rect({ x, y, width, height }: Rect): Patch {
    return Patch.grid(
      [{ from: x, to: x + width, first: 0, last: 0 }],
      [{ from: y, to: y + height, first: 0, last: 0 }],
    )
  }

  /** Room for rectangles. */
  static rects(room: number): Patch {
    return new Patch(new Float32Array(room * 16), quads(room))
  }

  /** Rectangles for all pairs of a column and a row. A hollow grid lacks those that touch no edge. */
  static grid(columns: readonly Span[], rows: readonly Span[], hollow = false): Patch {
    const gaps = hollow ? Math.max(0, columns.length - 2) * Math.max(0, rows.length - 2) : 0
    const patch = Patch.rects(columns.length * rows.length - gaps)
    let at = 0
    for (const row of rows) {
      for (const column of columns) {
        if (!gaps || isOuter(rows, row) || isOuter(columns, column)) patch.setRect(at++, column, row)
      }
    }
    return patch
  }

  setRect(at: number, across: Span, down: Span): void {
    const { vertices } = this
    let i = at * 16
    for (let corner = 0; corner < 4; corner++) {
      const right = corner === 1 || corner === 2
      const end = corner > 1
      vertices[i++] = right ? across.to : across.from
      vertices[i++] = end ? down.to : down.from
      vertices[i++] = right ? across.last : across.first
      vertices[i++] = end ? down.last : down.first
    }
  }

  /** Its first rectangle shows these pixels. Animations ask for it all the time, so nothing is made on the way. */
  fillRect(left: number, top: number, right: number, bottom: number, pixels: Rect): void {
    const { vertices } = this
    vertices[0] = vertices[12] = left
    vertices[4] = vertices[8] = right
    vertices[1] = vertices[5] = top
    vertices[9] = vertices[13] = bottom
    vertices[2] = vertices[14] = pixels.x
    vertices[6] = vertices[10] = pixels.x + pixels.width
    vertices[3] = vertices[7] = pixels.y
    vertices[11] = vertices[15] = pixels.y + pixels.height
  }
}

const isOuter = (spans: readonly Span[], span: Span) => span === spans[0] || span === spans.at(-1)

const quadsOf: Uint16Array[] = []

/** Two triangles for every four corners. */
function quads(count: number): Uint16Array {
  quadsOf[count] ??= Uint16Array.from(
    { length: count * 6 },
    (_, i) => Math.floor(i / 6) * 4 + [0, 1, 2, 0, 2, 3][i % 6]!,
  )
  return quadsOf[count]
}
