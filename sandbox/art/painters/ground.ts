import { landscape, moodOf } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'

// Full-screen grounds of views. A name may begin with the mood: `snow-4`.

export const path: Painter['path'] = /^uibg\/(?!offer_)([^/]+)$/
export const samples = ['uibg/dusk']

export const paint: Painter['paint'] = ([, name]) => {
  const seed = seedOf(name!)
  return { width: 960, height: 1680, markup: landscape(seed, moodOf(name!), 960, 1680, 760) }
}
