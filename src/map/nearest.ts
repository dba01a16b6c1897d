/** More than any distance. */
const FAR = 0x7fffffff

/** Hands out cells by their distance, the nearest first, and of several the one that was added last. */
export class Nearest {
  /** A heap of the distances at which cells wait. */
  private distances = new Int32Array(0)
  private count = 0
  /** The last cell at each distance, one too high, so that 0 is none; and the one before each cell. */
  private last = new Int32Array(0)
  private before = new Int32Array(0)

  /** Makes room for so many cells and distances. */
  clear(cells: number, farthest: number): void {
    for (let i = 0; i < this.count; i++) this.last[this.distances[i]!] = 0
    this.count = 0
    if (cells > this.before.length) {
      this.before = new Int32Array(cells)
      this.distances = new Int32Array(cells)
    }
    if (farthest >= this.last.length) this.last = new Int32Array(farthest + 1)
  }

  add(cell: number, distance: number): void {
    const { last } = this
    const waiting = last[distance]!
    this.before[cell] = waiting
    last[distance] = cell + 1
    if (waiting) return
    this.rise(this.count++, distance)
  }

  /** -1 when none is left. */
  take(): number {
    if (!this.count) return -1
    const nearest = this.distances[0]!
    const cell = this.last[nearest]! - 1
    this.last[nearest] = this.before[cell]!
    if (!this.last[nearest]) this.drop()
    return cell
  }

  /** Takes the nearest distance out of the heap: its hole sinks to the foot, and the last distance rises into it. */
  private drop(): void {
    const { distances } = this
    const end = --this.count
    const moved = distances[end]!
    distances[end] = FAR
    let at = 0
    for (let below = 1; below < end; below = 2 * at + 1) {
      below += Number(distances[below + 1]! < distances[below]!)
      distances[at] = distances[below]!
      at = below
    }
    this.rise(at, moved)
  }

  private rise(from: number, distance: number): void {
    const { distances } = this
    let at = from
    while (at > 0) {
      const above = (at - 1) >> 1
      if (distances[above]! < distance) break
      distances[at] = distances[above]!
      at = above
    }
    distances[at] = distance
  }
}
