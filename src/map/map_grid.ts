import type { Vec2 } from '#engine'
import { ZQX_GRID } from '../global'
import { map_base } from './map_base'

/** How far one strolls at once, in cells. */
const STROLL = 5

/** How far from a thing one stops who walks up to it, in cells. */
const BESIDE = 3

/** A map whose cells one can ask about. */
export class map_grid extends map_base {
  // Cells and points

  /** Where one stands in a cell: its upper left corner. */
  transfromPosByZQXGrid({ x, y }: Vec2): Vec2 {
    return { x: x * ZQX_GRID, y: this._mapSize.height - y * ZQX_GRID }
  }

  transformPosToZQXGrid({ x, y }: Vec2): Vec2 {
    return { x: Math.floor(x / ZQX_GRID), y: Math.floor((this._mapSize.height - y) / ZQX_GRID) }
  }

  /** The middle of a cell. */
  getPosByMapTile({ x, y }: Vec2): Vec2 {
    const { width, height } = this._tileSize
    return { x: (x + 0.5) * width, y: this._mapSize.height - (y + 0.5) * height }
  }

  /** The nearest cell of the map. */
  generatePos(x: number, y: number): Vec2 {
    const { width, height } = this._gridSize
    return { x: Math.min(Math.max(x, 0), width - 1), y: Math.min(Math.max(y, 0), height - 1) }
  }

  // What is where; the first column and row belong to the edge

  isAtMap({ x, y }: Vec2): boolean {
    return x > 0 && y > 0 && x < this._gridSize.width && y < this._gridSize.height
  }

  isPosAtMap({ x, y }: Vec2): boolean {
    return x > 0 && y > 0 && x < this._mapSize.width && y < this._mapSize.height
  }

  isGridBlock({ x, y }: Vec2): boolean {
    return this.block[x]?.[y] !== 0
  }

  setGirdBlock({ x, y }: Vec2, blocked: boolean): void {
    const column = this.block[x]
    if (column && y in column) column[y] = Number(blocked)
  }

  isGridShadow({ x, y }: Vec2): boolean {
    return this.shadow[x]?.[y] === 1
  }

  /** Whether nobody can walk to that point. */
  isBlock(point?: Vec2): boolean {
    if (!point || !this.isPosAtMap(point)) return true
    const { width, height } = this._tileSize
    return this.isGridBlock({
      x: Math.floor(point.x / width),
      y: Math.floor((this._mapSize.height - point.y) / height),
    })
  }

  /** Whether one can walk on from that cell. */
  leadsOn({ x, y }: Vec2): boolean {
    const beside = [
      { x, y: y - 1 },
      { x, y: y + 1 },
      { x: x - 1, y },
      { x: x + 1, y },
    ]
    return this.isAtMap({ x, y }) && beside.some((cell) => !this.isGridBlock(cell))
  }

  /**
   * Where somebody stops who comes from there and walks up to what lies in a cell: beside it, or else below or above,
   * with nothing in between.
   */
  cellBeside({ x, y }: Vec2, from: Vec2): Vec2 {
    const steps = Array.from({ length: BESIDE }, (_, at) => at + 1)
    const near = x < from.x ? 1 : -1
    const ways: [right: number, down: number][] = [
      [near, 0],
      [-near, 0],
      [0, 1],
      [0, -1],
    ]
    const [right, down] = ways.find(([right, down]) =>
      steps.every((far) => !this.isGridBlock({ x: x + far * right, y: y + far * down })),
    ) ?? [0, 0]
    return { x: x + BESIDE * right, y: y + BESIDE * down }
  }

  /** A free cell somewhere near; the given one when the whole map is blocked. */
  calcRandomPos(cell: Vec2): Vec2 {
    const away = () => Math.floor((Math.random() * 2 - 1) * STROLL)
    const { x, y } = this.generatePos(cell.x + away(), cell.y + away())
    if (!this.isGridBlock({ x, y })) return { x, y }
    const most = Math.max(this._gridSize.width, this._gridSize.height)
    for (let r = 1; r <= most; r++) {
      const side = Array.from({ length: 2 * r }, (_, k) => k)
      const ring = [
        ...side.map((k) => this.generatePos(x - r, y - r + k)),
        ...side.map((k) => this.generatePos(x + r, y - r + 1 + k)),
        ...side.map((k) => this.generatePos(x - r + k, y - r)),
        ...side.map((k) => this.generatePos(x - r + k, y + r)),
      ]
      const free = ring.find((each) => !this.isGridBlock(each))
      if (free) return free
    }
    return cell
  }
}
