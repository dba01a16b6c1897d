import { type Color, type ColorLike, toColor } from '../color'
import { Matrix, type Rect, type Size, type Vec2 } from '../geometry'
import { Change } from './changes'

const RADIANS = Math.PI / 180

/**
 * Where something stands and how big it is. x runs right, y up; the position is its anchor point,
 * measured from the anchor point of its parent; the size knows nothing of the scale.
 */
export abstract class Placed {
  private px = 0
  private py = 0
  private w = 0
  private h = 0
  private ax = 0.5
  private ay = 0.5
  private sx = 1
  private sy = 1
  private turn = 0
  private kx = 0
  private ky = 0
  private alpha = 255
  private tint: Color = 0xffffff

  abstract get parent(): Placed | null
  /** Tells the drawing side what to look at again. */
  protected abstract mark(change: number): void
  protected abstract moved(): void
  protected abstract resized(): void
  protected abstract anchored(): void
  protected abstract scaled(): void
  protected abstract faded(): void

  get x(): number {
    return this.px
  }
  set x(x: number) {
    this.setPosition(x, this.py)
  }
  get y(): number {
    return this.py
  }
  set y(y: number) {
    this.setPosition(this.px, y)
  }
  get position(): Vec2 {
    return { x: this.px, y: this.py }
  }
  set position(to: Vec2) {
    this.setPosition(to.x, to.y)
  }
  /** `quiet` keeps the position notice back for this write. */
  setPosition(x: number, y: number, quiet = false): void {
    if (x === this.px && y === this.py) return
    this.px = x
    this.py = y
    this.mark(Change.place)
    if (!quiet) this.moved()
  }

  get width(): number {
    return this.w
  }
  set width(width: number) {
    this.setSize(width, this.h)
  }
  get height(): number {
    return this.h
  }
  set height(height: number) {
    this.setSize(this.w, height)
  }
  get size(): Size {
    return { width: this.w, height: this.h }
  }
  set size(to: Size) {
    this.setSize(to.width, to.height)
  }
  /** `quiet` keeps the size notice back for this write. */
  setSize(width: number, height: number, quiet = false): void {
    if (width === this.w && height === this.h) return
    this.w = width
    this.h = height
    this.mark(Change.paint)
    if (!quiet) this.resized()
  }

  get anchorX(): number {
    return this.ax
  }
  set anchorX(x: number) {
    this.setAnchor(x, this.ay)
  }
  get anchorY(): number {
    return this.ay
  }
  set anchorY(y: number) {
    this.setAnchor(this.ax, y)
  }
  /** The position stays; the picture moves around it. */
  setAnchor(x: number, y: number): void {
    if (x === this.ax && y === this.ay) return
    this.ax = x
    this.ay = y
    this.mark(Change.paint)
    this.anchored()
  }

  get scaleX(): number {
    return this.sx
  }
  set scaleX(x: number) {
    this.setScale(x, this.sy)
  }
  get scaleY(): number {
    return this.sy
  }
  set scaleY(y: number) {
    this.setScale(this.sx, y)
  }
  /** The scale of both axes; reads the horizontal one. */
  get scale(): number {
    return this.sx
  }
  set scale(scale: number) {
    this.setScale(scale, scale)
  }
  setScale(x: number, y = x): void {
    if (x === this.sx && y === this.sy) return
    this.sx = x
    this.sy = y
    this.mark(Change.place)
    this.scaled()
  }

  /** Degrees, counter-clockwise. */
  get angle(): number {
    return this.turn
  }
  set angle(degrees: number) {
    if (degrees === this.turn) return
    this.turn = degrees
    this.mark(Change.place)
  }
  /** Degrees, clockwise. */
  get rotation(): number {
    return this.turn === 0 ? 0 : -this.turn
  }
  set rotation(degrees: number) {
    this.angle = -degrees
  }

  get skewX(): number {
    return this.kx
  }
  set skewX(degrees: number) {
    this.kx = degrees
    this.mark(Change.place)
  }
  get skewY(): number {
    return this.ky
  }
  set skewY(degrees: number) {
    this.ky = degrees
    this.mark(Change.place)
  }

  /** 0 to 255; multiplies into everything below. */
  get opacity(): number {
    return this.alpha
  }
  set opacity(opacity: number) {
    const clamped = Math.min(255, Math.max(0, opacity))
    if (clamped === this.alpha) return
    this.alpha = clamped
    this.mark(Change.look)
    this.faded()
  }

  /** Tints what this node itself shows, not its children; the colour of its text. */
  get color(): Color {
    return this.tint
  }
  set color(color: ColorLike) {
    const read = toColor(color)
    if (read === this.tint) return
    this.tint = read
    this.mark(Change.paint)
  }

  /** The own rectangle, measured from the anchor point. */
  get box(): Rect {
    return { x: -this.ax * this.w, y: -this.ay * this.h, width: this.w, height: this.h }
  }

  private get isUpright(): boolean {
    return this.turn === 0 && this.kx === 0 && this.ky === 0
  }

  /** From the own space into the parent's. */
  get matrix(): Matrix {
    if (this.isUpright) {
      return new Matrix(this.sx, 0, 0, this.sy, this.px, this.py)
    }
    const alongX = (this.turn - this.ky) * RADIANS
    const alongY = (this.turn + this.kx) * RADIANS
    return new Matrix(
      Math.cos(alongX) * this.sx,
      Math.sin(alongX) * this.sx,
      -Math.sin(alongY) * this.sy,
      Math.cos(alongY) * this.sy,
      this.px,
      this.py,
    )
  }

  /** From the own space into the world's, whose origin is the window's bottom left. Asked all the time, it makes little on the way. */
  get worldMatrix(): Matrix {
    let { a, b, c, d, tx, ty } = this.matrix
    for (let above = this.parent; above; above = above.parent) {
      if (above.isUpright) {
        const { sx, sy, px, py } = above
        a *= sx
        b *= sy
        c *= sx
        d *= sy
        tx = tx * sx + px
        ty = ty * sy + py
      } else ({ a, b, c, d, tx, ty } = above.matrix.after(new Matrix(a, b, c, d, tx, ty)))
    }
    return new Matrix(a, b, c, d, tx, ty)
  }

  /** A point of the own space, measured from the anchor point (the anchor point itself if none is given), in the world. */
  toWorld(point: Vec2 = { x: 0, y: 0 }): Vec2 {
    return this.worldMatrix.apply(point)
  }

  /** A world point in the own space, measured from the anchor point; the anchor point itself when a scale is 0. */
  fromWorld(point: Vec2): Vec2 {
    return this.worldMatrix.inverse()?.apply(point) ?? { x: 0, y: 0 }
  }

  /** The anchor point, or another point of the own space, seen from another's anchor point. */
  pointIn(other: Placed, point?: Vec2): Vec2 {
    return other.fromWorld(this.toWorld(point))
  }

  /** The smallest upright rectangle around the own box, in the world. */
  get worldBox(): Rect {
    return this.worldMatrix.applyRect(this.box)
  }

  /** The own box, or another rectangle of the own space, in another's space. */
  boxIn(other: Placed, box = this.box): Rect {
    const back = other.worldMatrix.inverse()
    return back ? back.after(this.worldMatrix).applyRect(box) : { x: 0, y: 0, width: 0, height: 0 }
  }
}
