/*
 * Draws the map thing that the path names, or the plain `gym` if there is none, with fixed dice so
 * that it looks the same each time.
 */
import { Dice } from '../dice'
import type { Painter } from '../painter'
import { at } from '../svg'
import { isThing, thing } from '../world/things'

// A gym as it stands on its street.

export const path: Painter['path'] = /^pavilion\/([^/]+)$/
export const samples = ['pavilion/emberGym', 'pavilion/duskGym']

export const paint: Painter['paint'] = ([, name = '']) => ({
  width: 450,
  height: 350,
  markup: at(225, 304, thing(isThing(name) ? name : 'gym').draw(new Dice(1))),
})
