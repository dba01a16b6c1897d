import { isBeing, posed } from '../figures'
import { icon } from '../icons'
import type { Painter } from '../painter'
import { shadow } from '../scenery'
import { at, inset } from '../svg'

// The hero of a banner: any being by its name, or any small thing, enlarged.

const SIZE = 560
const GROUND = SIZE * 0.86
const THING = SIZE * 0.7

export const path: Painter['path'] = /^mascot\/([^/]+)$/
export const samples = ['mascot/fox', 'mascot/bear', 'mascot/f12', 'mascot/chest']

export const paint: Painter['paint'] = ([, name = '']) => {
  const markup = isBeing(name)
    ? posed(name, SIZE / 2, GROUND, SIZE, 'left')
    : at(SIZE / 2, GROUND - 16, shadow(THING, THING / 4)) +
      inset((SIZE - THING) / 2, GROUND - THING, THING, THING, '0 0 64 64', icon(name))
  return { width: SIZE, height: SIZE, markup }
}
