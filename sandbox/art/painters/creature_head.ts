import { bodyOf } from '../bounds'
import { figure } from '../figures'
import type { Painter } from '../painter'
import { inset } from '../svg'

// Creatures on clear ground, for the cells that show them.

export const path: Painter['path'] = /^zuvohead\/([^/]+)$/
export const samples = ['zuvohead/fox-0', 'zuvohead/fox-1', 'zuvohead/fox-2', 'zuvohead/dusk']

const SIZE = 192

/** The smallest square around a figure without its light; a small creature fills its cell like a large one. */
function around(being: string): string {
  const { x, y, width, height } = bodyOf(being)
  const side = Math.max(width, height) + 8
  return `${x + (width - side) / 2} ${y + (height - side) / 2} ${side} ${side}`
}

export const paint: Painter['paint'] = ([, name]) => portrait(name!)

export function portrait(name: string) {
  const being = figure(name, 'front-side')
  return { width: SIZE, height: SIZE, markup: inset(0, 0, SIZE, SIZE, around(being), being) }
}
