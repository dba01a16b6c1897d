import { landscape, MOODS } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { cloud } from '../scenery'
import { at } from '../svg'

// What drifts across the map: clouds, or a whole sky.

export const path: Painter['path'] = /^weather\/([^/]+)$/
export const samples = ['weather/cloud', 'weather/sky-2']

export const paint: Painter['paint'] = ([, name]) => {
  if (name!.startsWith('sky'))
    return { width: 960, height: 1680, markup: landscape(seedOf(name!), 'day', 960, 1680, 1900) }
  const mood = name!.startsWith('sand') ? MOODS.autumn : MOODS.day
  return { width: 560, height: 220, markup: at(284, 148, cloud(mood.clouds), 1.8) }
}
