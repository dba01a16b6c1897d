import { INK } from '../colours'
import { landscape } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'
import { glow } from '../svg'

// The evening behind the lucky bag on its page, darker where the words stand.

const [WIDTH, HEIGHT] = [928, 420]

export const path: Painter['path'] = /^other\/icon_zsfd_bj$/
export const samples = ['other/icon_zsfd_bj']

export const paint: Painter['paint'] = ([name]) => ({
  width: WIDTH,
  height: HEIGHT,
  markup:
    landscape(seedOf(name), 'dusk', WIDTH, HEIGHT, HEIGHT * 0.66) +
    glow(180, 150, 420, [`${INK}/0.7`, `${INK}/0.5`, `${INK}/0`]),
})
