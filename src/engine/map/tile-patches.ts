import type { Rect, Vec2 } from '../geometry'
import { Patch } from '../picture/patch'
import { type TileGrid, Turned } from './tile-grid'
import type { TileSheet } from './tile-sheet'
import type { TileMapData } from './tmx'

/** Cells along a side of the squares that a layer is drawn in. A square out of sight costs nothing. */
const SIDE = 16

/** What a layer of tiles shows; `corner` is the map's upper left one, seen from its node's anchor point. */
export function tilePatches(
  tiles: TileGrid,
  map: TileMapData,
  sheets: readonly TileSheet[],
  corner: Vec2,
): Patch[] {
  const patches: Patch[] = []
  for (let top = 0; top < tiles.height; top += SIDE) {
    for (let left = 0; left < tiles.width; left += SIDE) {
      for (const sheet of sheets) {
        const corners = squareOf(tiles, left, top, map, sheet, corner)
        if (!corners.length) continue
        const patch = Patch.rects(corners.length / 16)
        patch.vertices.set(corners)
        patch.texture = sheet.texture
        patches.push(patch)
      }
    }
  }
  return patches
}

/** Of a tile's picture where another follows than beside it in the set, whose edge would shine through. */
const LOST = 0.5

/** The corners of the square's tiles out of that sheet. A tile stands on the lower left corner of its cell. */
function squareOf(
  tiles: TileGrid,
  left: number,
  top: number,
  { tileWidth, tileHeight }: TileMapData,
  sheet: TileSheet,
  corner: Vec2,
): number[] {
  const size = { width: tileWidth, height: tileHeight }
  /** Whether the neighbour on that side is the same as in the picture. */
  const goesOn = (x: number, y: number, columns: number, rows: number) => {
    const next = sheet.beside(tiles.cell(x, y), columns, rows, size)
    return next !== 0 && tiles.cell(x + columns, y + rows) === next
  }
  const corners: number[] = []
  for (let y = top; y < top + SIDE; y++) {
    for (let x = left, count = 1; x < left + SIDE; x += count) {
      const cell = tiles.cell(x, y)
      const tile = tiles.tile(x, y)
      count = 1
      if (!tile || !sheet.holds(tile)) continue
      // Neighbours that are neighbours in the picture too become one rectangle.
      while (x + count < left + SIDE && goesOn(x + count - 1, y, 1, 0)) count += 1
      const run = Array.from({ length: count }, (_, i) => x + i)
      const lost = {
        l: goesOn(x, y, -1, 0) ? 0 : LOST,
        r: goesOn(x + count - 1, y, 1, 0) ? 0 : LOST,
        t: run.every((each) => goesOn(each, y, 0, -1)) ? 0 : LOST,
        b: run.every((each) => goesOn(each, y, 0, 1)) ? 0 : LOST,
      }
      const x0 = corner.x + x * tileWidth
      const y0 = corner.y - (y + 1) * tileHeight
      const x1 = x0 + sheet.set.tileWidth * count
      const y1 = y0 + sheet.set.tileHeight
      const [a, b, c, d] = cornersOf(cell, sheet.cut(tile, count, lost))
      corners.push(x0, y0, a.x, a.y, x1, y0, b.x, b.y, x1, y1, c.x, c.y, x0, y1, d.x, d.y)
    }
  }
  return corners
}

/** The pixels at the tile's corners, counter-clockwise from the lower left. */
function cornersOf(cell: number, { x, y, width, height }: Rect): [Vec2, Vec2, Vec2, Vec2] {
  let a = { x, y: y + height }
  let b = { x: x + width, y: y + height }
  let c = { x: x + width, y }
  let d = { x, y }
  if (cell & Turned.diagonally) [a, c] = [c, a]
  if (cell & Turned.horizontally) [a, b, c, d] = [b, a, d, c]
  if (cell & Turned.vertically) [a, b, c, d] = [d, c, b, a]
  return [a, b, c, d]
}
