import { zlibSync } from 'fflate'
import { expect, it } from 'vitest'
import { Node, readTileMap, Texture, TileMap } from '#engine'

const bytes = (...cells: number[]) => new Uint8Array(Uint32Array.from(cells).buffer)
const base64 = (data: Uint8Array) => Buffer.from(data).toString('base64')

/** A map of 3 × 2 cells of 16 pixels. */
const file = (content: string) => `<?xml version="1.0" encoding="UTF-8"?>
<map version="1.2" orientation="orthogonal" width="3" height="2" tilewidth="16" tileheight="16">
 <tileset firstgid="1" name="ground" tilewidth="16" tileheight="16" tilecount="6" columns="3">
  <image source="ground.png" width="48" height="32"/>
 </tileset>
 <tileset firstgid="7" name="sheet" tilewidth="16" tileheight="32" spacing="2" margin="1">
  <image source="sheet.png" width="36" height="34"/>
 </tileset>
 ${content}
</map>`

const layer = (data: string, more = '') =>
  file(`<layer name="ground" width="3" height="2" ${more}>${data}</layer>`)

it.each([
  ['csv', '<data encoding="csv">\n1,2,3,\n0,0,2147483655\n</data>'],
  ['base64', `<data encoding="base64">\n  ${base64(bytes(1, 2, 3, 0, 0, 0x80000007))}\n</data>`],
  [
    'packed',
    `<data encoding="base64" compression="zlib">${base64(zlibSync(bytes(1, 2, 3, 0, 0, 0x80000007)))}</data>`,
  ],
  [
    'single tiles',
    '<data><tile gid="1"/><tile gid="2"/><tile gid="3"/><tile/><tile gid="0"/><tile gid="2147483655"/></data>',
  ],
])('reads cells written as %s', (_case, data) => {
  const tiles = readTileMap(layer(data)).tiles('ground')!
  const rows = [0, 1].map((y) => [0, 1, 2].map((x) => tiles.tile(x, y)))
  expect(rows).toEqual([
    [1, 2, 3],
    [0, 0, 7],
  ])
  expect([tiles.holdsTile(2, 1), tiles.holdsTile(0, 1), tiles.holdsTile(3, 0)]).toEqual([true, false, false])
})

it('finds layers, objects and places, with y upwards', () => {
  const map = readTileMap(
    file(`
    <!-- <layer name="old"/> -->
    <group name="marks" visible="0" offsety="4">
     <objectgroup name="places" offsetx="1">
      <object id="4" name="A &amp; B" x="16" y="8" width="10" height="6">
       <properties><property name="way" type="int" value="7"/></properties>
       <polygon points="0,0 10,0 10,6"/>
      </object>
     </objectgroup>
    </group>
    <imagelayer name="sky" opacity="0.5"><image source="sky.png"/></imagelayer>`),
  )
  expect(map.layers.map(({ name, visible, shift }) => [name, visible, shift.x, shift.y])).toEqual([
    ['places', false, 1, -4],
    ['sky', true, 0, 0],
  ])
  const [place] = map.layer('places')!.objects!
  expect([place!.name, place!.x, place!.y, place!.properties.get('way')]).toEqual(['A & B', 16, 18, 7])
  expect(place!.points![2]).toEqual({ x: 10, y: -6 })
  expect(map.tiles('block')).toBeUndefined()
  expect([map.cellAt({ x: 17, y: 1 }), map.cornerOf({ x: 1, y: 1 })]).toEqual([
    { x: 1, y: 1 },
    { x: 16, y: 16 },
  ])
})

it.each([
  ['{"map": 1}', 'no tile map'],
  ['<html><body>404</body></html>', 'no tile map'],
  ['<map orientation="hexagonal"/>', 'hexagonal'],
  [layer('<data encoding="base64" compression="zstd">AAAA</data>'), 'zstd'],
])('says why a text cannot be read: %s', (text, why) => {
  expect(() => readTileMap(text)).toThrow(why)
})

/** Where each rectangle begins, and the image's pixels at its lower left and upper right corner, in whole tiles. */
function seen(tileMap: TileMap): number[][] {
  return tileMap.paint().flatMap(({ vertices }) =>
    Array.from({ length: vertices.length / 16 }, (_, i) => {
      const [x, y, u0, v0] = vertices.subarray(i * 16)
      const [u1, v1] = vertices.subarray(i * 16 + 10)
      // Half a pixel may be missing at the edges.
      const edge = (from: number, to: number) => (from < to ? Math.floor(from) : Math.ceil(from))
      return [x!, y!, edge(u0!, u1!), edge(v0!, v1!), edge(u1!, u0!), edge(v1!, v0!)]
    }),
  )
}

it('shows the tiles of the sets that have a picture, as they are turned, and hides layers', () => {
  const tileMap = new Node('map').addComponent(TileMap)
  tileMap.node.setAnchor(0, 0)
  const map = readTileMap(layer(`<data encoding="csv">5,0,0,0,8,${0x80000000 + 7}</data>`))
  // The first picture arrives at twice the size that the file measured.
  const ground = new Texture({ width: 96, height: 64 })
  const sheet = new Texture({ width: 36, height: 34 })
  tileMap.show(map, [ground])
  expect(tileMap.node.size).toEqual({ width: 48, height: 32 })
  expect(seen(tileMap)).toEqual([[0, 16, 32, 64, 64, 32]])
  tileMap.show(map, [undefined, sheet])
  expect(seen(tileMap)).toEqual([
    [16, 0, 19, 33, 35, 1],
    [32, 0, 17, 33, 1, 1],
  ])
  tileMap.showLayer('ground', false)
  expect(seen(tileMap)).toEqual([])
})

it.each([
  [0, 'a b c d'],
  [0x80000000, 'b a d c'],
  [0x40000000, 'd c b a'],
  [0x20000000, 'c b a d'],
  [0xa0000000, 'b c d a'],
])('turns a tile by its upper bits %i', (bits, corners) => {
  const tileMap = new Node('map').addComponent(TileMap)
  const cells = [1 + bits, 0, 0, 0, 0, 0]
  const map = readTileMap(layer(`<data encoding="csv">${cells}</data>`))
  tileMap.show(map, [new Texture({ width: 48, height: 32 })])
  const { vertices } = tileMap.paint()[0]!
  const whole = (pixel: number) => Math.round(pixel / 16) * 16
  const names: Record<string, string> = { '0,16': 'a', '16,16': 'b', '16,0': 'c', '0,0': 'd' }
  const shown = [2, 6, 10, 14].map((i) => names[`${whole(vertices[i]!)},${whole(vertices[i + 1]!)}`])
  expect(shown.join(' ')).toBe(corners)
})

it('joins tiles that are neighbours in the picture too', () => {
  const tileMap = new Node('map').addComponent(TileMap)
  tileMap.node.setAnchor(0, 0)
  tileMap.show(readTileMap(layer('<data encoding="csv">1,2,3,3,4,6</data>')), [
    new Texture({ width: 48, height: 32 }),
  ])
  expect(seen(tileMap)).toEqual([
    [0, 16, 0, 16, 48, 0],
    [0, 0, 32, 16, 48, 0],
    [16, 0, 0, 32, 16, 16],
    [32, 0, 32, 32, 48, 16],
  ])
})

it('loses half a pixel where another tile follows than in the picture', () => {
  const tileMap = new Node('map').addComponent(TileMap)
  // 1 2 3 over 4 5 6 is the whole picture, which has no seams.
  const sides = (cells: string) => {
    tileMap.show(readTileMap(layer(`<data encoding="csv">${cells}</data>`)), [
      new Texture({ width: 48, height: 32 }),
    ])
    const { vertices } = tileMap.paint()[0]!
    return Array.from({ length: vertices.length / 16 }, (_, i) =>
      [2, 10, 11, 3].map((at) => vertices[16 * i + at]!),
    )
  }
  expect(sides('1,2,3,4,5,6')).toEqual([
    [0.5, 47.5, 0.5, 16],
    [0.5, 47.5, 16, 31.5],
  ])
  expect(sides('2,3,2,5,5,6')).toEqual([
    [16.5, 47.5, 0.5, 15.5],
    [16.5, 31.5, 0.5, 15.5],
    [16.5, 31.5, 16, 31.5],
    [16.5, 47.5, 16.5, 31.5],
  ])
})

it('draws a large map in squares, so that what is out of sight costs nothing', () => {
  const row = Array(100).fill(1).join()
  const map = readTileMap(
    `<map width="100" height="100" tilewidth="16" tileheight="16">
     <tileset firstgid="1"/>
     <layer name="ground" width="100" height="100"><data encoding="csv">${Array(100).fill(row)}</data></layer></map>`,
  )
  const tileMap = new Node('map').addComponent(TileMap)
  tileMap.show(map, [new Texture({ width: 16, height: 16 })])
  const patches = tileMap.paint()
  for (const patch of patches) patch.measure()
  expect(Math.max(...patches.map((patch) => patch.halfWidth))).toBeLessThanOrEqual(128)
  expect(patches.reduce((sum, { vertices }) => sum + vertices.length / 16, 0)).toBe(10_000)
})
