import { elementOf } from '../beings/creature'
import { ELEMENTS } from '../elements'
import { figure, isTrainer } from '../figures'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { at, circle, clipped, glow } from '../svg'

// Round portraits that lie under the head frame.

export const path: Painter['path'] = /^head\/([^/]+)$/
export const samples = ['head/f12', 'head/m4', 'head/f10', 'head/m21', 'head/240', 'head/13']

export const paint: Painter['paint'] = ([, name]) => {
  const person = isTrainer(name!)
  const ground = person ? ['#FFD9E6', '#E79AC4'] : ['#FFFFFF', ELEMENTS[elementOf(seedOf(name!))]!.colour]
  // a trainer's face fills the picture, a creature shows most of itself
  const [scale, top] = person ? [1.6, -24] : [1.16, -16]
  const being = at(92 - 100 * scale, top, figure(name!), scale)
  return { width: 184, height: 184, markup: clipped(circle(92, 92, 92), glow(92, 80, 130, ground) + being) }
}
