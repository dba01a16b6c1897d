import { expect, test } from 'vitest'
import { marquee, SLOW } from '../../src/view/hunting/marquee'

test.each([
  { cells: 1, fast: 2, slow: 0, lasts: 0.41 },
  { cells: 2, fast: 4, slow: 1, lasts: 0.75 },
  { cells: 5, fast: 10, slow: 4, lasts: 1.77 },
  { cells: 7, fast: 13, slow: 6, lasts: 2.38 },
])(
  'over $cells cells the light jumps $fast times fast and $slow times slowly',
  ({ cells, fast, slow, lasts }) => {
    const steps = marquee(cells, 0)
    expect(steps).toHaveLength(fast + slow + 1)
    expect(steps.reduce((sum, { after }) => sum + after, SLOW)).toBeCloseTo(lasts)
  },
)

test.each([2, 3, 10])('over %i cells it always moves, and comes to the target from elsewhere', (cells) => {
  for (const roll of [0, 0.5, 0.999])
    for (let target = 0; target < cells; target++) {
      const lit = marquee(cells, target, () => roll).map(({ cell }) => cell)
      expect(lit.every((cell) => cell >= 0 && cell < cells)).toBe(true)
      expect(lit.slice(0, -2).some((cell, at) => cell === lit[at - 1])).toBe(false)
      expect(lit.at(-2)).not.toBe(target)
      expect(lit.at(-1)).toBe(target)
    }
})
