import { landscape, moodOf } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'

// Full-screen grounds of views and battles. A name may begin with the mood: `snow-4`.

export const path: Painter['path'] = /^(uibg|background|island)\/([^/]+)$/
export const samples = ['uibg/dusk', 'background/1001', 'background/1012', 'island/island']

export const paint: Painter['paint'] = ([, kind, name]) => {
  const seed = seedOf(name!)
  const horizon = kind === 'background' ? 480 : 760
  return { width: 960, height: 1680, markup: landscape(seed, moodOf(name!), 960, 1680, horizon) }
}
