import { FACINGS } from '../figures'
import type { Painter } from '../painter'
import { breathing } from '../sheet'

// Creatures and trainers as views and battles show them.

export const path: Painter['path'] = /^card\/([^/]+)\/(0|45|90|135|180)$/
export const samples = ['card/hare-2/135', 'card/leo/45', 'card/f12/180']

/** Stages show this direction, and show it large. */
const ON_STAGE = '135'

export const paint: Painter['paint'] = ([, name, facing]) =>
  breathing(facing!, 320, name!, FACINGS[facing!]!, facing === ON_STAGE ? 588 : 320)
