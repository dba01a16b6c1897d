import { BestFirstFinder, Grid } from 'pathfinding'
import { AStar } from '../src/map/a_star'
import type { Figure } from './figure'

const SIDE = 200
const WAYS = 40

const cells = Array.from({ length: SIDE }, (_, i) => i)

/** Walls across the whole land with one gate each, and stones strewn between them. */
function isBlocked(x: number, y: number): number {
  const wall = x % 20 === 10 && (y + x * 7) % SIDE > 12
  const stone = (x * 7919 + y * 104729) % 11 === 0
  return Number((wall || stone) && x > 0 && y > 0)
}

/** From one edge of the land to the other, and shorter ways in between. */
const ways = cells.slice(0, WAYS).map((i) => ({
  start: free((i * 13) % 60, (i * 29) % SIDE),
  goal: free(SIDE - 1 - ((i * 17) % 130), (i * 53 + 90) % SIDE),
}))

function free(x: number, y: number): { x: number; y: number } {
  return isBlocked(x, y) ? free(x, (y + 1) % SIDE) : { x, y }
}

/** The peer leaves its marks in the grid, so each of its ways needs a fresh one, made before the clock runs. */
const AT_A_TIME = 10

/** The same greedy search, four neighbours each, in microseconds a way; the best of several turns counts. */
export async function bench(): Promise<Figure[]> {
  const columns = cells.map((x) => cells.map((y) => isBlocked(x, y)))
  const rows = new Grid(cells.map((y) => cells.map((x) => isBlocked(x, y))))
  const ours = new AStar()
  const theirs = new BestFirstFinder()
  const best = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY]
  for (let turn = 0; turn < 12; turn++) {
    const spent = [0, 0]
    for (let first = 0; first < WAYS; first += AT_A_TIME) {
      const some = ways.slice(first, first + AT_A_TIME)
      const grids = some.map(() => rows.clone())
      const work = [
        () => some.filter(({ start, goal }) => ours.getPath(start, goal, columns)?.length),
        () =>
          some.filter(
            ({ start, goal }, i) => theirs.findPath(start.x, start.y, goal.x, goal.y, grids[i]!).length,
          ),
      ]
      for (const [side, run] of work.entries()) {
        const start = performance.now()
        const found = run()
        spent[side]! += ((performance.now() - start) * 1000) / WAYS
        if (found.length !== some.length) throw new Error('a way was not found')
      }
    }
    for (const side of [0, 1]) best[side] = Math.min(best[side]!, spent[side]!)
  }
  const [value, peer] = best as [number, number]
  return [
    {
      name: `path on ${SIDE} x ${SIDE} cells with walls`,
      value: +value.toFixed(1),
      unit: 'µs',
      peer: +peer.toFixed(1),
      ratio: +(value / peer).toFixed(3),
    },
  ]
}
