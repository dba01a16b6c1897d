import type { Vec2 } from '#engine'
import type { NestVenture } from '../../protocol'

// Cells are numbered from 1, row by row from the top left.

export const COLUMNS = 5
export const TILE = { width: 127, height: 128 }
export const START = 1

export const CellEvent = { buff: 1, item: 2, costly: 3, ambush: 4 } as const

type CellState = Pick<NestVenture.NestCell, 'isDead' | 'dropStatus'>
/** By cell number - 1. */
export type NestGrid = readonly CellState[]

export const holdsDrop = ({ isDead, dropStatus }: CellState) => isDead && dropStatus === 1
const isOpen = (cell: CellState | undefined) => !!cell?.isDead && !holdsDrop(cell)

export const placeOf = (pos: number): Vec2 => ({ x: (pos - 1) % COLUMNS, y: Math.floor((pos - 1) / COLUMNS) })

/** From the grid's top left corner. */
export const centreOf = ({ x, y }: Vec2): Vec2 => ({ x: TILE.width * (x + 0.5), y: -TILE.height * (y + 0.5) })

export function areAdjacent(one: number, other: number): boolean {
  const [a, b] = [placeOf(one), placeOf(other)]
  return Math.abs(a.x - b.x) + Math.abs(a.y - b.y) === 1
}

/** The open cell beside the target whose number is nearest to the trainer's, the lower of two; none if it is walled in. */
export function bestNeighbour(grid: NestGrid, target: number, trainer: number): number | undefined {
  return [target - COLUMNS, target - 1, target + 1, target + COLUMNS]
    .filter((pos) => areAdjacent(pos, target) && isOpen(grid[pos - 1]))
    .sort((a, b) => Math.abs(a - trainer) - Math.abs(b - trainer))[0]
}

/** By column, then row: 0 is open, 1 blocked; what a short last row lacks has no value. */
export const blocksOf = (grid: NestGrid): number[][] =>
  Array.from({ length: COLUMNS }, (_, x) =>
    grid.filter((_, at) => at % COLUMNS === x).map((cell) => Number(!isOpen(cell))),
  )

const FIRST_STEPS = 3

/** A path's first steps, its corners and its end. */
export function cornersOf(path: readonly Vec2[]): Vec2[] {
  return path.filter((point, at) => {
    const [before, after] = [path[at - 1], path[at + 1]]
    if (at < FIRST_STEPS || !before || !after) return true
    return (after.x - point.x) * (point.y - before.y) !== (after.y - point.y) * (point.x - before.x)
  })
}
