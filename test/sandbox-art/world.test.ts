import { describe, expect, test } from 'vitest'
import { draw } from '../../sandbox/art'
import { city } from '../../sandbox/art/world/city'
import { field } from '../../sandbox/art/world/field'
import type { Land } from '../../sandbox/art/world/land'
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

describe.each([
  ['city', city],
  ['field', field],
])('the %s', (name, land) => {
  const { places } = land

  test('lets one walk to every place and stand before everybody', () => {
    const ground = reachable(land, places.born)
    const folk = Object.entries(places.folk)
    const wanted: Record<string, readonly [number, number]> = {
      gate: places.gate,
      ...Object.fromEntries(folk),
      ...Object.fromEntries(folk.map(([who, [x, y]]) => [`before ${who}`, [x, y + 2]])),
      ...Object.fromEntries(places.wild.map((spot, i) => [`wild ${i}`, spot])),
    }
    expect(Object.keys(wanted).filter((place) => !ground.has(wanted[place]!.join()))).toEqual([])
    const standing = [...Object.values(places.folk), ...places.wild]
    expect(standing.filter(([x, y]) => land.isShaded(x, y))).toEqual([])
  })

  test('is a tile map that the client reads', async () => {
    const map = readTileMap((await draw(`map/${name}.tmx`))!.body.toString())
    const picture = (await draw(`map/${name}.png`))!.body
    const [x, y] = places.born
    expect(map.width).toBeGreaterThanOrEqual(100)
    // the picture holds two pixels for each that the file counts
    expect(picture.readUInt32BE(16)).toBe(map.tileSets[0]!.width * 2)
    expect(map.tiles('ground')!.tile(x, y)).toBe(y * map.width + x + 1)
    expect(map.layers.filter(({ visible }) => visible).map((layer) => layer.name)).toEqual(['ground'])
    expect(map.tiles('block')!.holdsTile(x, y)).toBe(false)
    for (const mark of ['block', 'shadow']) {
      const cells = Array.from({ length: map.width ** 2 }, (_, i) => [
        i % map.width,
        Math.floor(i / map.width),
      ])
      const marked = cells.filter(([x, y]) => map.tiles(mark)!.holdsTile(x!, y!)).length
      expect(marked / cells.length).toBeGreaterThan(0.02)
      expect(marked / cells.length).toBeLessThan(0.5)
    }
  })
})
