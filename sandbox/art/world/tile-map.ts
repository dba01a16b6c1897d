/*
 * Writes a land as the XML of a Tiled map with one visible layer and three hidden ones. The
 * visible layer lays the picture's tiles back in their order, while the hidden ones mark single
 * cells with tiles from the shared sheet. Tile numbers run on from one sheet to the next, so the
 * layers and the two tilesets must agree on where the second begins.
 */
import { CELL, type Land } from './land'

/** Tiles on the sheet that all maps share. */
const MARKS = { block: 1, shadow: 2 }

/** The land as a tile map: its picture cut into tiles, and hidden layers that tell how one walks in it. */
export function tileMap(name: string, land: Land): string {
  const { size, places } = land
  // For a size of 64 there are 4096 cells: the picture owns the numbers 1 to 4096, and the shared
  // sheet starts at 4097.
  const [tile, cells] = [CELL / 2, size * size]
  const layer = (name: string, visible: 0 | 1, tileAt: (x: number, y: number) => number) => {
    // Rows come first and columns second, as the CSV data expects; joining the rows turns each
    // inner array into its own comma-separated text.
    const lines = Array.from({ length: size }, (_, y) => Array.from({ length: size }, (_, x) => tileAt(x, y)))
    return `<layer name="${name}" width="${size}" height="${size}" visible="${visible}"><data encoding="csv">\n${lines.join(',\n')}\n</data></layer>`
  }
  // A mark is its place on the shared sheet, counted from 1, added to the number of cells: with
  // 4096 cells, block is 4097 and shadow 4098. Zero leaves the cell empty.
  const marks = (name: string, mark: keyof typeof MARKS, test: (x: number, y: number) => boolean) =>
    layer(name, 0, (x, y) => (test(x, y) ? cells + MARKS[mark] : 0))
  const tileset = (first: number, picture: string, columns: number, lines: number) =>
    `<tileset firstgid="${first}" name="${picture}" tilewidth="${tile}" tileheight="${tile}" tilecount="${columns * lines}" columns="${columns}">` +
    `<image source="${picture}.png" width="${columns * tile}" height="${lines * tile}"/></tileset>`
  return [
    '<?xml version="1.0" encoding="UTF-8"?>',
    `<map version="1.10" orientation="orthogonal" renderorder="right-down" width="${size}" height="${size}" tilewidth="${tile}" tileheight="${tile}" infinite="0">`,
    tileset(1, name, size, size),
    tileset(cells + 1, 'tiled_jz', 8, 1),
    layer('ground', 1, (x, y) => y * size + x + 1),
    marks('block', 'block', (x, y) => land.isBlocked(x, y)),
    marks('shadow', 'shadow', (x, y) => land.isShaded(x, y)),
    marks(
      'animpath',
      'block',
      (x, y) => places.lively?.some((spot) => spot[0] === x && spot[1] === y) ?? false,
    ),
    '</map>',
  ].join('\n')
}
