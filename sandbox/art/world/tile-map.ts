import { CELL, type Land } from './land'

/** Tiles on the sheet that all maps share. */
const MARKS = { block: 1, shadow: 2 }

/** The land as a tile map: its picture cut into tiles, and two hidden layers that tell how one walks in it. */
export function tileMap(name: string, land: Land): string {
  const { size } = land
  const [tile, cells] = [CELL / 2, size * size]
  const rows = (cell: (x: number, y: number) => number) =>
    Array.from({ length: size }, (_, y) => Array.from({ length: size }, (_, x) => cell(x, y)).join()).join(
      ',\n',
    )
  const layer = (id: number, name: string, data: string, visible = 0) =>
    `<layer id="${id}" name="${name}" width="${size}" height="${size}" visible="${visible}"><data encoding="csv">\n${data}\n</data></layer>`
  const marked = (mark: keyof typeof MARKS, test: (x: number, y: number) => boolean) =>
    rows((x, y) => (test(x, y) ? cells + MARKS[mark] : 0))
  const tileset = (first: number, picture: string, columns: number, lines: number) =>
    `<tileset firstgid="${first}" name="${picture}" tilewidth="${tile}" tileheight="${tile}" tilecount="${columns * lines}" columns="${columns}">` +
    `<image source="${picture}.png" width="${columns * tile}" height="${lines * tile}"/></tileset>`
  return [
    '<?xml version="1.0" encoding="UTF-8"?>',
    `<map version="1.10" orientation="orthogonal" renderorder="right-down" width="${size}" height="${size}" tilewidth="${tile}" tileheight="${tile}" infinite="0">`,
    tileset(1, name, size, size),
    tileset(cells + 1, 'tiled_jz', 8, 1),
    layer(
      1,
      'ground',
      rows((x, y) => y * size + x + 1),
      1,
    ),
    layer(
      2,
      'block',
      marked('block', (x, y) => land.isBlocked(x, y)),
    ),
    layer(
      3,
      'shadow',
      marked('shadow', (x, y) => land.isShaded(x, y)),
    ),
    '</map>',
  ].join('\n')
}
