import { breathing, FACINGS } from '../figures'
import type { Painter } from '../painter'
import { frameList, GROUND } from '../sheet'

// Creatures and trainers as views and battles show them, breathing.

export const path: Painter['path'] = /^card\/([^/]+)\/(0|45|90|135|180)$/
export const samples = ['card/304/135', 'card/9/45', 'card/f12/180']

export const paint: Painter['paint'] = ([, name, facing]) => {
  const frames = Array.from({ length: 8 }, (_, i) => breathing(name!, FACINGS[facing!]!, i / 8))
  return frameList(facing!, 320, frames, GROUND)
}
