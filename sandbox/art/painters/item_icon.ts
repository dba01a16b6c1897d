import { icon } from '../icons'
import type { Painter } from '../painter'
import { inset } from '../svg'

// Small things on clear ground, named by what they are or by any number.

export const path: Painter['path'] =
  /^(?:itemicon|adventureland\/item|alliancerace|task|training|mall)\/(?!bg)([^/]+)$/
export const samples = [
  'itemicon/potion',
  'itemicon/potion-5',
  'itemicon/1001',
  'itemicon/8804',
  'itemicon/coin',
]

export const paint: Painter['paint'] = ([, name]) => ({
  width: 160,
  height: 160,
  markup: inset(8, 8, 144, 144, '0 0 64 64', icon(name!)),
})
