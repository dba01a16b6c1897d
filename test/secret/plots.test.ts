import { expect, test } from 'vitest'
import { progressOf, sideOf } from '../../src/view/secret/plots'

const CORNER = { x: 20, y: 20 }
const [LEFT, ABOVE, BELOW, RIGHT] = ['19 20', '20 19', '20 24', '24 20']
const ALL = [LEFT, ABOVE, BELOW, RIGHT]

test.each([
  ['beside it no way is searched', 24, 21, [], RIGHT, 6],
  ['nor on its left', 17, 22, [], LEFT, 2],
  ['nor below it', 20, 25, [], BELOW, 0],
  ['nor above it', 22, 19, [], ABOVE, 4],
  ['from far on the right the right side comes first', 26, 21, ALL, RIGHT, 6],
  ['from straight below the left side does', 20, 30, ALL, LEFT, 2],
  ['a side without a way is passed over', 30, 30, [BELOW, LEFT], BELOW, 0],
  ['without any way he stays', 30, 30, [], undefined, undefined],
])('walking up to a plot: %s', (_, x, y, reachable: string[], cell, facing) => {
  const side = sideOf(CORNER, { x, y }, (to) => reachable.includes(`${to.x} ${to.y}`))
  expect([side && `${side.cell.x} ${side.cell.y}`, side?.facing]).toEqual([cell, facing])
})

test('all events count towards the progress, but only boxes and monsters as done', () => {
  const totals = [
    [1, 1001, 6],
    [12, 105, 1],
    [2, 2001, 2],
    [10, 101, 2],
    [11, 104, 1],
  ] as const
  const plots = [
    [2, 1, 1001],
    [2, 2, 2001],
    [1, 2, 2001],
    [2, 11, 104],
    [1, 12, 105],
  ] as const
  expect(
    progressOf({
      eventInfo: totals.map(([occType, occId, occNum]) => ({ occType, occId, occNum })),
      gridInfo: plots.map(([status, type, eventId], index) => ({ index, status, type, eventId })),
    }),
  ).toEqual({
    finishNum: 2,
    allNum: 12,
    pro: 16,
    bossList: [
      { id: 2, finishNum: 0, allNum: 1 },
      { id: 1, finishNum: 1, allNum: 3 },
    ],
    boxList: [{ id: 2001, finishNum: 1, allNum: 2 }],
  })
  expect(progressOf({ eventInfo: [], gridInfo: [] }).pro).toBe(0)
})
