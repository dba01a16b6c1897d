/*
 * Paints either a travel view or a stamp, depending on the word before the underscore. A view
 * takes its mood and sight from the land, while the landscape's seed comes from the thing found,
 * which is set in a glow in front.
 */
import { INK } from '../colours'
import { icon } from '../icons'
import { landscape, moodOf } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { SIGHTS } from '../sights'
import { box, circle, clipped, flat, glow, inset, line, oval, shaded } from '../svg'

// "beach_shell-1" is the view of a land with what was found there, "stamp_shell-1" the stamp for it.

const [WIDTH, HEIGHT] = [480, 320]

export const path: Painter['path'] = /^travel\/([a-z]+)_([a-z]+(?:-\d)?)$/
export const samples = ['travel/beach_shell-1', 'travel/snow_bell-2', 'travel/stamp_shell-1']

function stamp(thing: string) {
  // Steps of 22 with a radius of 9 leave gaps of 4 between the teeth.
  const along = [16, 38, 60, 82, 104]
  const teeth = along.map(
    (at) => circle(at, 12, 9) + circle(at, 108, 9) + circle(12, at, 9) + circle(108, at, 9),
  )
  // The ink has to come first: the paper covers the inner half of its stroke and the square hides
  // the teeth's inner halves, so just the scalloped outer edge stays dark.
  const markup =
    line(teeth.join(''), INK, 5) +
    flat(teeth.join(''), '#FFFDF6') +
    flat(box(12, 12, 96, 96), '#FFFDF6') +
    shaded(box(17, 17, 86, 86, 6), ['#B2E6FF', '#C9B7F0']) +
    inset(24, 24, 72, 72, '0 0 64 64', icon(thing))
  return { width: 120, height: 120, markup }
}

export const paint: Painter['paint'] = ([, land = '', thing = '']) => {
  if (land === 'stamp') return stamp(thing)
  const frame = box(4, 4, WIDTH - 8, HEIGHT - 8, 24)
  const view =
    landscape(seedOf(thing), moodOf(land), WIDTH, HEIGHT, 170) +
    (SIGHTS[land]?.() ?? '') +
    glow(300, 220, 110, ['#FFF6D0/0.8', '#FFF6D0/0']) +
    flat(oval(300, 280, 56, 12), INK, 0.25) +
    inset(235, 155, 130, 130, '0 0 64 64', icon(thing))
  // The pale border is 26 wide but centred on the clipping frame, so 13 of it remain. The ink line
  // is drawn after clipping and keeps its full width.
  const markup = clipped(frame, view + line(frame, '#FFFDF6', 26)) + line(frame, INK, 4)
  // The scene is laid out at 480 by 320 and enlarged to 600 by 400; the literal sizes in the inset
  // must follow the constants.
  return { width: WIDTH * 1.25, height: HEIGHT * 1.25, markup: inset(0, 0, 600, 400, '0 0 480 320', markup) }
}
