import type { Matrix as Fixed } from '../geometry'

/** Where a node stands in the canvas, in its pixels from the bottom left; written anew in place. */
export class Matrix {
  a = 1
  b = 0
  c = 0
  d = 1
  x = 0
  y = 0

  set(a: number, b: number, c: number, d: number, x: number, y: number): void {
    this.a = a
    this.b = b
    this.c = c
    this.d = d
    this.x = x
    this.y = y
  }

  copy({ a, b, c, d, tx, ty }: Fixed): void {
    this.set(a, b, c, d, tx, ty)
  }

  /** The inner one first, then the outer. */
  join(outer: Matrix, inner: Matrix): void {
    const { a, b, c, d } = outer
    this.a = a * inner.a + c * inner.b
    this.b = b * inner.a + d * inner.b
    this.c = a * inner.c + c * inner.d
    this.d = b * inner.c + d * inner.d
    this.x = a * inner.x + c * inner.y + outer.x
    this.y = b * inner.x + d * inner.y + outer.y
  }

  get upright(): boolean {
    return this.b === 0 && this.c === 0
  }
}
