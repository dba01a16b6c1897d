export interface Vec2 {
  x: number
  y: number
}

export interface Size {
  width: number
  height: number
}

export interface Rect extends Vec2, Size {}

/** True when the point lies in the rectangle or on its edge. */
export function rectHolds(rect: Rect, point: Vec2): boolean {
  return (
    point.x >= rect.x &&
    point.x <= rect.x + rect.width &&
    point.y >= rect.y &&
    point.y <= rect.y + rect.height
  )
}

/** True when they share more than an edge. */
export function rectsOverlap(a: Rect, b: Rect): boolean {
  return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height
}

/** An affine map of the plane: x' = a·x + c·y + tx, y' = b·x + d·y + ty. */
export class Matrix {
  constructor(
    readonly a = 1,
    readonly b = 0,
    readonly c = 0,
    readonly d = 1,
    readonly tx = 0,
    readonly ty = 0,
  ) {}

  /** The map that applies `inner` first, then this one. */
  after(inner: Matrix): Matrix {
    return new Matrix(
      this.a * inner.a + this.c * inner.b,
      this.b * inner.a + this.d * inner.b,
      this.a * inner.c + this.c * inner.d,
      this.b * inner.c + this.d * inner.d,
      this.a * inner.tx + this.c * inner.ty + this.tx,
      this.b * inner.tx + this.d * inner.ty + this.ty,
    )
  }

  apply(point: Vec2): Vec2 {
    return {
      x: this.a * point.x + this.c * point.y + this.tx,
      y: this.b * point.x + this.d * point.y + this.ty,
    }
  }

  /** The way back; undefined when the map flattens the plane (a scale of 0). */
  inverse(): Matrix | undefined {
    const { a, b, c, d, tx, ty } = this
    const det = a * d - b * c
    if (det === 0) return undefined
    return new Matrix(d / det, -b / det, -c / det, a / det, (c * ty - d * tx) / det, (b * tx - a * ty) / det)
  }

  /** The smallest upright rectangle around the mapped one. */
  applyRect({ x, y, width, height }: Rect): Rect {
    const { a, b, c, d, tx, ty } = this
    return {
      x: a * x + c * y + tx + Math.min(0, a * width) + Math.min(0, c * height),
      y: b * x + d * y + ty + Math.min(0, b * width) + Math.min(0, d * height),
      width: Math.abs(a * width) + Math.abs(c * height),
      height: Math.abs(b * width) + Math.abs(d * height),
    }
  }
}
