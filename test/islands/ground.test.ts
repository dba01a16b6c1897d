import { expect, test } from 'vitest'
import '../../sandbox/features'
import { landOf } from '../../sandbox/art/world/lands'
import { tables } from '../../sandbox/tables'

test('nothing grows where the trainer has to stand on an island', () => {
  const lands = new Set(
    Object.values(tables.map).flatMap(({ res, group }) => (group === 151 || group === 501 ? res : [])),
  )
  const blocked = [...lands].flatMap((name) => {
    const land = landOf(name)
    const { born, gate, wild } = land.places
    const monsters = name.includes('cay') ? wild.slice(2, 4) : []
    const stepsBack = monsters.flatMap(
      ([x, y]) =>
        [
          [x, y + 5],
          [x, y - 5],
          [x + 5, y],
          [x - 5, y],
        ] as const,
    )
    return [born, gate, ...wild, ...stepsBack]
      .filter(([x, y]) => land.isBlocked(x, y))
      .map((cell) => `${name} ${cell}`)
  })
  expect(blocked).toEqual([])
})
