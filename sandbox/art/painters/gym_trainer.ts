import type { Painter } from '../painter'
import { breathing } from '../sheet'

// The client enlarges a gym's trainers three times, so they are a third of a villager's size.

export const path: Painter['path'] = /^gymnpc\/([^/]+)$/
export const samples = ['gymnpc/m21']

export const paint: Painter['paint'] = ([, name]) => breathing('stand', 96, name!, 'front', 384)
