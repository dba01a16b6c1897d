import { landscape, MOODS, type MoodName } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'

// Where a match of the league's finals is fought, named by its mood.

const [WIDTH, HEIGHT] = [928, 780]

export const path: Painter['path'] = new RegExp(`^other/venue_(${Object.keys(MOODS).join('|')})$`)
export const samples = ['other/venue_dusk', 'other/venue_snow']

export const paint: Painter['paint'] = ([name, mood]) => ({
  width: WIDTH,
  height: HEIGHT,
  markup: landscape(seedOf(name), mood as MoodName, WIDTH, HEIGHT),
})
