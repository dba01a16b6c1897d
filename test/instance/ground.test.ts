import { expect, test } from 'vitest'
import '../../sandbox/features'
import { landOf } from '../../sandbox/art/world/lands'
import { tables } from '../../sandbox/tables'

test('nothing grows where the trainer has to stand on a trail or in the cave', () => {
  const blocked = Object.values(tables.map)
    .filter(({ group }) => group === 111 || group === 701)
    .flatMap(({ res, group }) => {
      const land = landOf(res)
      const { born, gate, folk, wild } = land.places
      // Where one steps back to from a boss, or stands before a guardian.
      const sides =
        group === 111
          ? [
              [0, 5],
              [0, -5],
              [5, 0],
              [-5, 0],
            ]
          : [
              [0, 4],
              [-1, 1],
            ]
      const around = Object.values(folk).flatMap(([x, y]) =>
        sides.map(([right, down]) => [x + right!, y + down!]),
      )
      return [born, gate, ...wild, ...around]
        .filter(([x, y]) => land.isBlocked(x!, y!))
        .map((cell) => `${res} ${cell}`)
    })
  expect(blocked).toEqual([])
})
