/*
 * Draws the named land as a square of `size` cells a side and adds the tile map made from that
 * same land, so picture and tiles belong together.
 */
import type { Painter } from '../painter'
import { CELL } from '../world/land'
import { landOf } from '../world/lands'
import { tileMap } from '../world/tile-map'

// What the trainers walk on.

export const path: Painter['path'] = /^map\/(?!tiled_jz$)([^/]+)$/
export const samples = ['map/city', 'map/field']

export const paint: Painter['paint'] = ([, name]) => {
  const land = landOf(name!)
  const side = land.size * CELL
  return { width: side, height: side, markup: land.draw(), tiles: tileMap(name!, land) }
}
