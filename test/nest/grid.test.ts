import { expect, test } from 'vitest'
import { PathSearch } from '../../src/map/path_search'
import { bestNeighbour, blocksOf, cornersOf, placeOf } from '../../src/view/nest/nest_grid'

/** "." is cleared, "d" holds a drop, "x" lives. */
const gridOf = (rows: string) =>
  [...rows.replaceAll(' ', '')].map((sign) => ({ isDead: sign !== 'x', dropStatus: Number(sign === 'd') }))

test.each([
  ['the nearest number, not the nearest place', '.xxx. x.xxx .', 6, 5, 7],
  ['the lower of two', '.x.x. x.x', 8, 5, 3],
  ['never round the edge of the grid', 'xxxx. xxxxx', 6, 5, undefined],
  ['no cell that holds a drop', '.dx', 3, 1, undefined],
])('the cell to fight from is %s', (_, rows, target, trainer, best) => {
  expect(bestNeighbour(gridOf(rows), target, trainer)).toBe(best)
})

test.each([
  ['.d... ..', 7, [6, 7]],
  ['.d... ..', 3, []],
  ['.d... ...', 3, [6, 7, 8, 3]],
])('in %s the way from the start to %i leads past drops and stays on the grid', (rows, goal, way) => {
  const path = new PathSearch().path(placeOf(1), placeOf(goal), blocksOf(gridOf(rows)), false)
  expect(path).toEqual(way.map(placeOf))
})

test.each([
  [
    [6, 11, 16, 21, 26, 31],
    [6, 11, 16, 31],
  ],
  [
    [2, 3, 4, 5, 10, 15, 20],
    [2, 3, 4, 5, 20],
  ],
])('of the path %j the trainer heads for %j', (path, kept) => {
  expect(cornersOf(path.map(placeOf))).toEqual(kept.map(placeOf))
})
