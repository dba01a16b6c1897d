import { figure } from '../figures'
import type { Painter } from '../painter'
import { inset } from '../svg'

// Creatures on clear ground, for the cells that show them.

export const path: Painter['path'] = /^zuvohead\/([^/]+)$/
export const samples = ['zuvohead/17', 'zuvohead/21', 'zuvohead/12', 'zuvohead/304-2']

export const paint: Painter['paint'] = ([, name]) => ({
  width: 176,
  height: 176,
  markup: inset(0, 0, 176, 176, '2 0 196 196', figure(name!)),
})
