import { FACINGS, figure } from '../figures'
import type { Painter } from '../painter'
import { frameList, GROUND } from '../sheet'

// Trainers on the map, walking on the spot: one file for each direction that is drawn.

export const path: Painter['path'] = /^role\/([^/]+)\/(0|45|90|135|180)$/
export const samples = ['role/f12/180', 'role/m3/90', 'role/m7/0']

export const paint: Painter['paint'] = ([, name, facing]) => {
  const steps = [0, 1, 3].map((step) => figure(name!, FACINGS[facing!]!, step))
  const moments = [0, 1, 0, 2].map((picture) => ({ picture }))
  // Stages show trainers from the front, and show them large.
  const pixels = facing === '180' ? 512 : 288
  return frameList(facing!, pixels, steps, { anchor: GROUND, moments, density: pixels / 96 })
}
