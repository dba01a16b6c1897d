import { seedOf } from '../names'
import type { Painter } from '../painter'
import { city } from '../world/city'
import { field, meadows } from '../world/field'
import { CELL } from '../world/land'
import { tileMap } from '../world/tile-map'

// What the trainers walk on. The city and the field have plans of their own, any other name is a meadow.

export const path: Painter['path'] = /^map\/(?!tiled_jz$)([^/]+)$/
export const samples = ['map/city', 'map/field']

const LANDS: Record<string, typeof city> = { city, field }

export const paint: Painter['paint'] = ([, name]) => {
  const land = LANDS[name!] ?? meadows(seedOf(name!))
  const side = land.size * CELL
  return { width: side, height: side, markup: land.draw(), tiles: tileMap(name!, land) }
}
