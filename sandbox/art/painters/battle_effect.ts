/*
 * Looks up a reel by the name in the path and calls it with its element, or 0 where the path has
 * none. The pattern is built from the table's own keys, so a new entry is matched without a change
 * to it.
 */
import { BANNERS } from '../battle/banners'
import { cast } from '../battle/casts'
import { arrival, fall } from '../battle/entrances'
import { field } from '../battle/fields'
import { hit } from '../battle/hits'
import { MARKS } from '../battle/marks'
import { type Reel, reelFile } from '../battle/reel'
import { shot } from '../battle/shots'
import type { Painter } from '../painter'

// The phases of a skill end in the number of their element.

const REELS: Record<string, (element: number) => Reel> = {
  cast,
  shot,
  field,
  hit,
  arrival,
  fall,
  ...MARKS,
  ...BANNERS,
}

export const path: Painter['path'] = new RegExp(
  `^battle/(${Object.keys(REELS).join('|')})(?:-([0-8]))?/skeleton$`,
)
export const samples = ['battle/hit-1/skeleton', 'battle/field-2/skeleton', 'battle/giantBack/skeleton']

export const paint: Painter['paint'] = ([, name, element]) => reelFile(REELS[name!]!(Number(element ?? 0)))
