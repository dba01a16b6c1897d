import { ELEMENTS } from '../elements'
import { icon } from '../icons'
import type { Painter } from '../painter'
import { inset } from '../svg'

// The signs of the elements, by number from 1, and of other attributes by name.

export const path: Painter['path'] = /^attribute\/([^/]+)$/
export const samples = [
  'attribute/1',
  'attribute/2',
  'attribute/3',
  'attribute/4',
  'attribute/5',
  'attribute/8',
  'attribute/health',
]

/** Of the rare elements, which creatures have beside another, from 9. */
// biome-ignore format: a table
const RARE = ['crystal-5', 'ingot-8', 'honey-2', 'horn-6', 'moon-7', 'candle-6', 'hourglass-1', 'drop-8', 'music-7', 'star-8']
const SIGNS = [...ELEMENTS.map(({ name }) => name), ...RARE]

export const paint: Painter['paint'] = ([, name]) => {
  const number = Number(name)
  const sign = number > 0 ? SIGNS[(number - 1) % SIGNS.length]! : name!
  return { width: 96, height: 96, markup: inset(0, 0, 96, 96, '0 0 64 64', icon(sign)) }
}
