import type { Vec2 } from '#engine'
import { Nearest } from './nearest'

/** Free and blocked cells by column, then row: 0 is free, any other value is blocked. */
export type Grid = readonly (readonly number[])[]

// The neighbours of a cell in the order in which they are tried
const STEPS_X = [0, 0, -1, 1, -1, 1, -1, 1]
const STEPS_Y = [-1, 1, 0, 0, -1, -1, 1, 1]
const STRAIGHT = 4

/**
 * Looks for a way through a grid: always on from the cell that lies nearest to the goal as the crow flies, among
 * equals from the one found last. The memory of one search serves the next.
 */
export class PathSearch {
  private readonly steps: number
  private width = 0
  private height = 0
  /** A cell's number is its column, moved by so many bits, and its row. */
  private bits = 0
  private readonly open = new Nearest()
  /** Where each cell was reached from. */
  private from = new Int32Array(0)
  /** The search that has looked at the cell last. */
  private seen = new Uint32Array(0)
  private searches = 0
  /** Its place on the path, counted over all paths, so that those of older ones are too low. */
  private place = new Float64Array(0)
  private places = 0

  constructor(diagonal = false) {
    this.steps = diagonal ? STEPS_X.length : STRAIGHT
  }

  /** The cells from the first step to the goal; none when there is no way. The start itself may be blocked. */
  path(start: Vec2, goal: Vec2, grid: Grid, ignoreBlocks: boolean): Vec2[] {
    this.prepare(grid.length, grid[0]!.length)
    if (!this.holds(start.x, start.y)) return []
    const last = this.search(start, goal, grid, ignoreBlocks)
    if (last < 0) return []
    const cells = [(goal.x << this.bits) | goal.y]
    for (let cell = last; this.from[cell]! >= 0; cell = this.from[cell]!) cells.push(cell)
    return this.shorten(cells.reverse())
  }

  private prepare(width: number, height: number): void {
    this.width = width
    this.height = height
    this.bits = 32 - Math.clz32(height - 1)
    const cells = width << this.bits
    this.open.clear(cells, width * width + height * height)
    if (cells <= this.from.length) return
    this.from = new Int32Array(cells)
    this.seen = new Uint32Array(cells)
    this.place = new Float64Array(cells)
  }

  private holds(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height
  }

  /** The cell before the goal, -1 without a way. */
  private search(start: Vec2, goal: Vec2, grid: Grid, ignoreBlocks: boolean): number {
    const { open, from, seen, steps, bits } = this
    const rows = (1 << bits) - 1
    const search = ++this.searches
    const first = (start.x << bits) | start.y
    from[first] = -1
    seen[first] = search
    for (let cell = first; cell >= 0; cell = open.take()) {
      // The first neighbour is added last, so it comes first among equals.
      for (let i = steps - 1; i >= 0; i--) {
        const x = (cell >> bits) + STEPS_X[i]!
        const y = (cell & rows) + STEPS_Y[i]!
        if (!this.holds(x, y)) continue
        const next = (x << bits) | y
        if (seen[next] === search) continue
        seen[next] = search
        const value = grid[x]![y]
        if (value !== 0 && (value === undefined || !ignoreBlocks)) continue
        if (x === goal.x && y === goal.y) return cell
        from[next] = cell
        open.add(next, (x - goal.x) * (x - goal.x) + (y - goal.y) * (y - goal.y))
      }
    }
    return -1
  }

  /** Leaves out every detour between two cells of the path that lie beside each other. */
  private shorten(cells: readonly number[]): Vec2[] {
    const { place, places, bits } = this
    this.places += cells.length
    for (let i = 0; i < cells.length; i++) place[cells[i]!] = places + i + 1
    const path: Vec2[] = []
    for (let at = 0; at < cells.length; ) {
      const x = cells[at]! >> bits
      const y = cells[at]! & ((1 << bits) - 1)
      path.push({ x, y })
      at += 1
      for (let i = 0; i < this.steps; i++) {
        const besideX = x + STEPS_X[i]!
        const besideY = y + STEPS_Y[i]!
        if (!this.holds(besideX, besideY)) continue
        at = Math.max(at, place[(besideX << bits) | besideY]! - places - 1)
      }
    }
    return path
  }
}
