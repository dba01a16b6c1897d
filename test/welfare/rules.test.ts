import { expect, test } from 'vitest'
import { barShare, calendarOf } from '../../src/view/welfare/calendar'
import { fundFigures } from '../../src/view/welfare/fund_figures'

const rows = [1, 2, 3, 4, 5].map((key) => ({ key, cond: [1], reward: [] }))

test.each([
  [[3, 4, 4, 2, 1], [2]],
  [[3, 3, 4, 2, 1], [3]],
  [[3, 2, 4, 1, 1], []],
  [[4, 4], [1]],
  [[], []],
])('of the days %j, %j can be made up', (statuses, wanted) => {
  const sign = statuses.map((status, i) => ({ day: i + 1, status }))
  const { days } = calendarOf(rows, { sign })
  expect(days.filter(({ canAtt }) => canAtt).map(({ day }) => day)).toEqual(wanted)
})

test('the bar of signed days runs ahead, up to its end', () => {
  expect(600 * barShare(15, 600)).toBeCloseTo(397.5)
  expect(barShare(30, 600)).toBe(1)
})

test.each([
  [100_000, '100K', '총 10만,'],
  [125_000, '125K', '총 12만5000,'],
  [9800, '9.8K', '총 9800,'],
])('a fund of %i is counted as each language does', (total, english, korean) => {
  expect(fundFigures(total, 10)).toEqual(
    [`${total}`, english, korean].map((part) => expect.stringContaining(part)),
  )
})
