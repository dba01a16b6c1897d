/*
 * Paints a map's picture from its name alone: the name seeds the landscape, sets its mood and may
 * add a sight in front. The same name therefore leads to the same view.
 */
import { INK } from '../colours'
import { landscape, moodOf } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { SIGHTS } from '../sights'
import { box, clipped, line } from '../svg'

// Small views of places: maps to choose from.

const [WIDTH, HEIGHT] = [480, 320]

export const path: Painter['path'] = /^mapicon\/(?!mine-)([^/]+)$/
export const samples = ['mapicon/1', 'mapicon/beach-1', 'mapicon/woods', 'mapicon/rock-1']

export const paint: Painter['paint'] = ([, name]) => {
  const seed = seedOf(name!)
  const frame = box(4, 4, WIDTH - 8, HEIGHT - 8, 40)
  // The part before the first dash picks the sight, so 'rock-1' looks up 'rock'. A name with no
  // sight, such as a bare number without an entry, keeps the plain landscape.
  const sight = SIGHTS[name!.split('-')[0]!]?.() ?? ''
  const view = landscape(seed, moodOf(name!), WIDTH, HEIGHT, 170) + sight
  // The outline is drawn outside the clip so that its full width shows. The frame lies 4 in from
  // the edge, half of the stroke's 8, so nothing is cut off.
  return { width: WIDTH, height: HEIGHT, markup: clipped(frame, view) + line(frame, INK, 8) }
}
