import { landscape } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'

// The ground of the great hunt, empty: its finest creature stands in front of it.

const [WIDTH, HEIGHT] = [928, 780]

export const path: Painter['path'] = /^other\/bg_hdsl_bj$/
export const samples = ['other/bg_hdsl_bj']

export const paint: Painter['paint'] = ([name]) => ({
  width: WIDTH,
  height: HEIGHT,
  markup: landscape(seedOf(name), 'day', WIDTH, HEIGHT),
})
