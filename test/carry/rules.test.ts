import { expect, test } from 'vitest'
import { filled } from '../../src/view/carry/fuse_rules'
import { spin } from '../../src/view/carry/roulette'

test.each([
  [5, 3, 18 + 8 + 1],
  [9, 9, 32 + 14 + 1],
])('a roulette over %i slots stays on them and steps onto slot %i last', (open, pos, length) => {
  const slots = spin(open, pos).steps.map(({ slot }) => slot)
  expect(slots).toHaveLength(length)
  expect(slots.every((slot) => slot >= 1 && slot <= open)).toBe(true)
  expect(slots.slice(1, -2).every((slot, at) => slot !== slots[at])).toBe(true)
  expect(slots.at(-2)).not.toBe(pos)
  expect(slots.at(-1)).toBe(pos)
})

test('over two slots it slows down in time, and takes a step more to end on the second', () => {
  const { steps, end } = spin(2, 1, () => 0)
  expect(steps.slice(6).map(({ at }) => Math.round(at * 1000))).toEqual([700, 800, 825, 875, 950])
  expect(end).toBeCloseTo(1.55)
  expect(spin(2, 2, () => 0).steps).toHaveLength(steps.length + 1)
  expect(spin(1, 1).steps).toEqual([])
})

const spare = [3, 3, 3, 2, 2, 4].map((quality, uid) => ({ uid, id: 100 - uid, quality }))

test.each([
  ['takes the lowest quality that is ready', [], 2, [4, 3]],
  ['keeps a choice that can be completed', [0], 2, [0, 2]],
  ['drops a choice that cannot', [5], 3, [2, 1, 0]],
  ['changes nothing when no quality is ready', [5], 4, [5]],
])('filling %s', (_, chosen, needed, uids) => {
  const choice = filled(
    chosen.map((uid) => spare[uid]!),
    spare,
    () => needed,
  )
  expect(choice.map(({ uid }) => uid)).toEqual(uids)
})
