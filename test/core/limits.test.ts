import { expect, test } from 'vitest'
import { priceAfter } from '../../src/mgrs/code_base/counts'
import { inStock, remaining } from '../../src/mgrs/code_base/limits'

test.each([
  [5, 3, 2, 2],
  [5, 7, 0, 0],
  [0, 0, 0, Infinity],
  [-1, 3, Infinity, Infinity],
  [undefined, 3, Infinity, Infinity],
  [Number.NaN, 3, Infinity, Infinity],
])(
  'of a limit of %s with %i taken, %s are left, and %s where 0 is an empty cell',
  (limit, taken, ...left) => {
    expect([remaining(limit, taken), inStock(limit, taken)]).toEqual(left)
  },
)

test.each([
  [[10, 20], 0, 10],
  [[10, 20], 1, 20],
  [[10, 20], 5, 20],
  [[], 0, undefined],
])('by the prices %j, the next one after %i costs %s', (prices, bought, price) => {
  expect(priceAfter(prices, bought)).toBe(price)
})
