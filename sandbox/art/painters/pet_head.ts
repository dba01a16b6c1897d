import { figure } from '../figures'
import { icon } from '../icons'
import type { Painter } from '../painter'
import { petLook } from '../pets'
import { inset } from '../svg'

// Pets and, as `egg3`, the eggs they come from.

export const path: Painter['path'] = /^(?:pet\/head|itemicon\/pet)\/([^/]+)$/
export const samples = ['pet/head/17', 'pet/head/egg3', 'itemicon/pet/9001']

export const paint: Painter['paint'] = ([, name]) => ({
  width: 176,
  height: 176,
  markup: name!.startsWith('egg')
    ? inset(16, 16, 144, 144, '0 0 64 64', icon(`egg-${name!.replace(/\D/g, '') || 0}`))
    : inset(0, 0, 176, 176, '2 0 196 196', figure(petLook(name!))),
})
