import { breathing } from '../figures'
import type { Painter } from '../painter'
import { frameList, GROUND } from '../sheet'

export const path: Painter['path'] = /^npc\/([^/]+)$/
export const samples = ['npc/m21', 'npc/f8', 'npc/37']

export const paint: Painter['paint'] = ([, name]) => {
  const frames = Array.from({ length: 8 }, (_, i) => breathing(name!, 'front', i / 8))
  return frameList('stand', 256, frames, GROUND)
}
