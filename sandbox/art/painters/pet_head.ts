/*
 * Serves two path families with one painter: a name that starts with 'egg' gives a whole egg on a
 * 320 square, any other name the figure of that pet on a 176 square.
 */
import { wholeEgg } from '../eggs'
import { figure } from '../figures'
import { colourOf } from '../icons'
import type { Painter } from '../painter'
import { petLook } from '../pets'
import { inset } from '../svg'

// Pets and, as `egg3`, the eggs they come from.

export const path: Painter['path'] = /^(?:pet\/head|itemicon\/pet)\/([^/]+)$/
export const samples = ['pet/head/17', 'pet/head/egg3', 'itemicon/pet/9001']

export const paint: Painter['paint'] = ([, name = '']) => {
  if (!name.startsWith('egg'))
    return { width: 176, height: 176, markup: inset(0, 0, 176, 176, '2 0 196 196', figure(petLook(name))) }
  // Everything but the digits is dropped, so 'egg3' asks for colour 3.
  const egg = wholeEgg(colourOf(Number(name.replace(/\D/g, ''))))
  return { width: 320, height: 320, markup: inset(0, 0, 320, 320, '0 0 200 200', egg) }
}
