import type { Painter } from '../painter'
import { breathing } from '../sheet'

// People and creatures that stand on a map, as large there as the trainers who walk by.

export const path: Painter['path'] = /^npc\/([^/]+)$/
export const samples = ['npc/m21', 'npc/f8', 'npc/rowan']

export const paint: Painter['paint'] = ([, name]) => breathing('stand', 288, name!, 'front')
