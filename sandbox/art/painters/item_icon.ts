import { creature } from '../beings/creature'
import { icon } from '../icons'
import type { Painter } from '../painter'
import { inset } from '../svg'
import { portrait } from './creature_head'

// Small things on clear ground, named by what they are or by any number.

export const path: Painter['path'] =
  /^(?:itemicon|adventureland\/item|alliancerace|task|training|mall)\/(?!bg|rcmx)([^/]+)$/
export const samples = [
  'itemicon/potion',
  'itemicon/potion-5',
  'itemicon/1001',
  'itemicon/8804',
  'itemicon/coin',
  'itemicon/fox-2',
]

export const paint: Painter['paint'] = ([, name = '']) =>
  creature(name)
    ? portrait(name)
    : { width: 160, height: 160, markup: inset(8, 8, 144, 144, '0 0 64 64', icon(name)) }
