/** A place among the triangles of a frame. */
export class Spot {
  /** Those that are drawn in one go before it, less one. */
  run = -1
  corners = 0
  /** Of the indices. */
  used = 0

  set(run: number, corners: number, used: number): void {
    this.run = run
    this.corners = corners
    this.used = used
  }

  copy({ run, corners, used }: Spot): void {
    this.set(run, corners, used)
  }
}
