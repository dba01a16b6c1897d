import { expect, test } from 'vitest'
import { stopPoint } from '../../src/map/boss_contact'

test.each([
  ['up', 0, { x: 130, y: 184 }],
  ['right', 2, { x: 84, y: 250 }],
  ['down', 4, { x: 130, y: 336 }],
  ['left', 6, { x: 236, y: 250 }],
  ['aslant', 3, { x: 130, y: 250 }],
])('whoever walks %s into a boss’s square steps back the way they came', (_, direction, to) => {
  expect(stopPoint({ x: 100, y: 200, width: 120, height: 120 }, { x: 130.6, y: 250.2 }, direction)).toEqual(
    to,
  )
})
