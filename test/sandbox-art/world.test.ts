import sharp from 'sharp'
import { expect, test } from 'vitest'
import { draw } from '../../sandbox/art'
import { Land } from '../../sandbox/art/world/land'
import { landOf } from '../../sandbox/art/world/lands'
import { readTileMap } from '../../src/engine/map'

/** Every cell that can be walked to from there; the client never walks in the first row and column. */
function reachable(land: Land, [x, y]: readonly [number, number]): Set<string> {
  const seen = new Set<string>()
  const open = [[x, y] as const]
  for (const [x, y] of open) {
    const cell = `${x},${y}`
    if (x < 1 || y < 1 || seen.has(cell) || land.isBlocked(x, y)) continue
    seen.add(cell)
    open.push([x + 1, y], [x - 1, y], [x, y + 1], [x, y - 1])
  }
  return seen
}

test.each(['city', 'field', 'snow-1', 'rock-2', 'sea-3', 'hall-4', 'home-5'])(
  'in %s one can walk to every place and stand before everybody',
  (name) => {
    const land = landOf(name)
    const { born, gate, folk, wild } = land.places
    const people = Object.entries(folk)
    const wanted: Record<string, readonly [number, number]> = {
      gate,
      ...folk,
      ...Object.fromEntries(people.map(([who, [x, y]]) => [`before ${who}`, [x, y + 2]])),
      ...Object.fromEntries(wild.map((spot, i) => [`wild ${i}`, spot])),
    }
    const ground = reachable(land, born)
    expect(Object.keys(wanted).filter((place) => !ground.has(wanted[place]!.join()))).toEqual([])
    expect([...Object.values(folk), ...wild].filter(([x, y]) => land.isShaded(x, y))).toEqual([])
  },
)

test.each([
  ['oak', 7],
  ['fir', 7],
  ['palm', 6],
] as const)(
  'the tree "%s" hides who stands behind its crown, not who stands beside its trunk',
  (tree, behind) => {
    const places = { born: [1, 1], gate: [1, 1], folk: {}, wild: [] } as const
    const land = new Land(12, 1, places).put(tree, [6, 9])
    const hidden = [
      [6, behind],
      [5, 9],
      [7, 9],
      [6, 4],
    ].filter(([x, y]) => land.isShaded(x!, y!))
    expect(hidden).toEqual([[6, behind]])
  },
)

test('a map is a tile map that the client reads, with hidden layers for how one walks', async () => {
  const land = landOf('home')
  const map = readTileMap((await draw('map/home.tmx'))!.body.toString())
  const picture = await sharp((await draw('map/home.png'))!.body).metadata()
  // the picture holds two pixels for each that the file counts
  expect(picture.width).toBe(map.tileSets[0]!.width * 2)
  expect(map.layers.filter(({ visible }) => visible).map((layer) => layer.name)).toEqual(['ground'])
  const [x, y] = land.places.born
  expect(map.tiles('ground')!.tile(x, y)).toBe(y * map.width + x + 1)
  const cells = Array.from({ length: map.width ** 2 }, (_, i): [number, number] => [
    i % map.width,
    Math.floor(i / map.width),
  ])
  const marked = (layer: string) => cells.filter(([x, y]) => map.tiles(layer)!.holdsTile(x, y))
  expect(marked('block')).toEqual(cells.filter(([x, y]) => land.isBlocked(x, y)))
  expect(marked('shadow')).toEqual(cells.filter(([x, y]) => land.isShaded(x, y)))
  expect(marked('animpath')).toEqual(land.places.lively)
})
