import { expect, test } from 'vitest'
import { _getRects, aligned, clipped, isInHole, rectOf } from '../../src/view/guide/holes'
import { judge, type Touch } from '../../src/view/guide/touch_rules'

const WINDOW = { width: 100, height: 200 }
const rects = (list: number[][]) => list.map((numbers) => rectOf(numbers)!)

// biome-ignore format: a table
test.each<[string, number[][], number[][]]>([
  ['no hole', [], [[0, 0, 100, 200]]],
  ['one hole', [[10, 20, 30, 40]], [[0, 0, 100, 20], [0, 20, 10, 40], [40, 20, 60, 40], [0, 60, 100, 140]]],
  ['a hole in the corner', [[70, 160, 30, 40]], [[0, 0, 100, 160], [0, 160, 70, 40]]],
  ['holes side by side', [[10, 0, 20, 200], [50, 0, 20, 200]], [[0, 0, 10, 200], [30, 0, 20, 200], [70, 0, 30, 200]]],
  ['holes that share an edge', [[0, 0, 50, 50], [50, 0, 50, 50]], [[0, 50, 100, 150]]],
])('the dark around %s', (_, holes, dark) => {
  expect(_getRects(rects(holes), WINDOW)).toEqual(rects(dark))
})

test('a hole is kept within the window', () => {
  expect(clipped(rectOf([-10, 180, 30, 40])!, WINDOW)).toEqual(rectOf([0, 180, 30, 20]))
})

test('only the holes that count take a touch, with their edges', () => {
  const holes = rects([
    [0, 0, 10, 10],
    [20, 0, 10, 10],
  ])
  const taken = [undefined, [2, 7], [1]].map((counted) => isInHole({ x: 30, y: 10 }, holes, counted))
  expect(taken).toEqual([true, true, false])
})

// biome-ignore format: a table
test.each([
  [[{ horizontal: 1, vertical: 1, right: 1 }], [[30, 70, 5, 5], [50, 90, 5, 5]]],
  [[{ left: 1, right: 1, top: 1 }], [[10, 120, 45, 5], [30, 140, 45, 5]]],
  [[{ left: 1, bottom: 1 }, { right: 1, bottom: 1, top: 1 }], [[10, 20, 5, 5], [70, 40, 5, 105]]],
  [[{ right: 1 }, undefined], [[10, 20, 5, 5], [30, 40, 5, 5]]],
])('in a larger window, by %j', (rules, expected) => {
  const design = rects([[10, 20, 5, 5], [30, 40, 5, 5]])
  const rows = rules.map((rule) => rule && { id: 1, ...rule })
  expect(aligned(design, rows, { width: 40, height: 100 })).toEqual(rects(expected))
})

const touch = (phase: Touch['phase'], ...marks: Exclude<keyof Touch, 'phase'>[]): Touch => ({
  phase,
  inside: marks.includes('inside'),
  beganInside: marks.includes('beganInside'),
  moved: marks.includes('moved'),
})

test.each([
  [{ pierce: 1, event: 1 }, touch('start'), { passes: false, showsHalo: true }],
  [{ pierce: 1, event: 1 }, touch('end', 'beganInside', 'moved'), { passes: false, ends: false }],
  [{ pierce: 1 }, touch('move', 'inside', 'beganInside', 'moved'), { passes: false }],
  [{ moveevent: 1 }, touch('end', 'inside', 'beganInside'), { endsSoon: false }],
  [{ moveevent: 1 }, touch('end', 'inside', 'beganInside', 'moved'), { ends: false, endsSoon: true }],
  [{ piercebg: 1, eventbg: 2 }, touch('end'), { passes: true, ends: false }],
  [{ piercebg: 1, moveeventbg: 1 }, touch('end', 'moved'), { passes: false, endsSoon: true }],
])('a step with %j and the touch %j', (step, given, verdict) => {
  expect(judge(step, given)).toMatchObject(verdict)
})

test('a touch that slides into a hole decides nothing', () => {
  expect(judge({ pierce: 1, event: 1 }, touch('end', 'inside', 'moved'))).toEqual({})
})
