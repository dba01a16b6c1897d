import { describe, expect, it, vi } from 'vitest'
import type { Vec2 } from '#engine'
import { AStar, AStarType } from '../../src/map/a_star'
import type { Grid } from '../../src/map/path_search'

const free = (width: number, height = width) =>
  Array.from({ length: width }, () => new Array<number>(height).fill(0))
/** "5,4 6,4" */
const cells = (path: Vec2[] | undefined) => path?.map(({ x, y }) => `${x},${y}`).join(' ')
const at = (x: number, y: number) => ({ x, y })

const finder = (type: number) => Object.assign(new AStar(), { AStarType: type })

/** The search told in the plainest way: one list, sorted after every step. */
function plainPath(start: Vec2, goal: Vec2, grid: Grid, ignoreBlocks: boolean, diagonal: boolean): Vec2[] {
  const beside = ({ x, y }: Vec2) =>
    [at(x, y - 1), at(x, y + 1), at(x - 1, y), at(x + 1, y)]
      .concat(diagonal ? [at(x - 1, y - 1), at(x + 1, y - 1), at(x - 1, y + 1), at(x + 1, y + 1)] : [])
      .filter(
        (cell) => grid[cell.x]?.[cell.y] === 0 || (ignoreBlocks && grid[cell.x]?.[cell.y] !== undefined),
      )
  const same = (a: Vec2, b: Vec2) => a.x === b.x && a.y === b.y
  interface Found {
    cell: Vec2
    far: number
    from?: Found
  }
  let open: Found[] = [{ cell: start, far: 0 }]
  const seen = new Set([`${start.x} ${start.y}`])
  while (open.length) {
    const found = open.shift()!
    const batch: Found[] = []
    for (const cell of beside(found.cell)) {
      if (same(cell, goal)) {
        const path = [goal]
        for (let step: Found | undefined = found; step?.from; step = step.from) path.unshift(step.cell)
        for (let p = 0; p < path.length; p++) {
          for (const next of beside(path[p]!)) {
            const later = path.findLastIndex((step) => same(step, next))
            if (later > p + 1) path.splice(p + 1, later - p - 1)
          }
        }
        return path
      }
      if (seen.has(`${cell.x} ${cell.y}`)) continue
      seen.add(`${cell.x} ${cell.y}`)
      batch.push({ cell, far: Math.hypot(cell.x - goal.x, cell.y - goal.y), from: found })
    }
    open = [...batch, ...open].sort((a, b) => a.far - b.far)
  }
  return []
}

describe('a path', () => {
  const open = free(12)
  const walled = free(12)
  walled[7]!.fill(1, 0, 9)
  const shut = free(12)
  shut[8]![5] = shut[10]![5] = shut[9]![4] = shut[9]![6] = 1

  it.each([
    ['straight ahead', open, at(5, 5), at(8, 5), '6,5 7,5 8,5'],
    ['to the next cell', open, at(5, 5), at(5, 6), '5,6'],
    ['to where one stands', open, at(5, 5), at(5, 5), '5,5'],
    ['around a wall', walled, at(5, 5), at(9, 5), '6,5 6,6 6,7 6,8 6,9 7,9 8,9 8,8 8,7 8,6 8,5 9,5'],
    ['out of a blocked cell', walled, at(7, 5), at(9, 5), '8,5 9,5'],
    ['onto a blocked cell', walled, at(5, 5), at(7, 5), ''],
    ['into a closed place', shut, at(2, 2), at(9, 5), ''],
    ['out of the grid', open, at(5, 5), at(12, 5), ''],
    ['from outside the grid', open, at(5, 12), at(5, 5), ''],
  ])('%s', (_, grid, start, goal, path) => {
    expect(cells(new AStar().getPath(start, goal, grid))).toBe(path)
  })

  it('crosses blocked cells when they do not count', () => {
    expect(cells(new AStar().getPath(at(5, 5), at(9, 5), walled, true))).toBe('6,5 7,5 8,5 9,5')
  })

  it('needs a grid', () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {})
    expect(new AStar().getPath(at(1, 1), at(2, 2), [[]])).toBeUndefined()
    expect(log).toHaveBeenCalledWith('astar need block!')
    log.mockRestore()
  })

  it.each([AStarType.FOUR_DIRECTION, AStarType.EIGHT_DIRECTION])(
    'is that of the plain search, whatever was searched before (neighbours %i)',
    (type) => {
      let seed = 7
      const dice = (sides: number) => {
        seed = (seed * 48271) % 2147483647
        return seed % sides
      }
      const search = finder(type)
      for (let round = 0; round < 300; round++) {
        const [width, height] = [2 + dice(16), 2 + dice(16)]
        const grid = free(width, height).map((column) => column.map(() => (dice(10) < 3 ? 1 : 0)))
        const start = at(dice(width), dice(height))
        const goal = at(dice(width), dice(height))
        if (start.x === goal.x && start.y === goal.y) continue
        const ignoreBlocks = dice(5) === 0
        expect(search.getPath(start, goal, grid, ignoreBlocks)).toEqual(
          plainPath(start, goal, grid, ignoreBlocks, type === AStarType.EIGHT_DIRECTION),
        )
      }
    },
  )
})
