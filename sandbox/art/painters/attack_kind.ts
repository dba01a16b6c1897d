/*
 * Turns the number in a path into one of six icons, counting from 1 and wrapping round: 1 and 7
 * give attack, 0 gives stamina.
 */
import { icon } from '../icons'
import type { Painter } from '../painter'
import { inset } from '../svg'

const KINDS = ['attack', 'magic', 'defence', 'health', 'speed', 'stamina']

export const path: Painter['path'] = /^attribute\/atktype\/(\d+)$/
export const samples = KINDS.map((_, i) => `attribute/atktype/${i + 1}`)

export const paint: Painter['paint'] = ([, kind]) => ({
  width: 96,
  height: 96,
  markup: inset(8, 8, 80, 80, '0 0 64 64', icon(KINDS[(Number(kind) + KINDS.length - 1) % KINDS.length]!)),
})
