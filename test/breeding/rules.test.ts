import { expect, test } from 'vitest'
import { expectedHappiness, liveHappiness } from '../../src/rules/breeding'
import { storedAmount } from '../../src/rules/homeland'

test.each([
  [30, 99],
  [200, 0],
])('species that are %i apart begin with a happiness of %i', (apart, happiness) => {
  const constant = (id: number) => (id === 10288 ? [1_200_000, 10_000, 10_000] : [10_000, 12_000])
  expect(expectedHappiness({ allup: 500 + apart, assess: 1 }, { allup: 500, assess: 2 }, constant)).toBe(
    happiness,
  )
})

test.each([
  [-1, 100],
  [-6000, 100],
  [0, 99],
  [599, 99],
  [600, 98],
  [60 * 600, 40],
])('%i seconds before its time a pair has a happiness of %i', (left, happiness) => {
  expect(liveHappiness({ time: 10_000 + left, happy: 40 }, 10_000)).toBe(happiness)
})

test.each([
  [25 * 60, 9],
  [10 * 60 - 1, 5],
  [-3600, 5],
  [1e6, 100],
])('after %i seconds a workshop holds %i', (passed, stored) => {
  const output = { id: 2, count: 2, minutes: 10, capacity: 100 }
  expect(storedAmount({ startTime: 10_000, storage: 5 }, output, 10_000 + passed)).toBe(stored)
})
