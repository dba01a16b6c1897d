import { landscape, type MoodName } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'

// What lies behind the first gift's creatures, the speed card and the lifelong card.

const MOODS: Record<string, MoodName> = { 'other/bg_jstqk_bj': 'autumn', 'other/bg_zsk_bj': 'night' }

export const path: Painter['path'] = /^(?:firstrechange\/\w+|other\/bg_(?:jstqk|zsk)_bj)$/
export const samples = ['firstrechange/meadow', ...Object.keys(MOODS)]

export const paint: Painter['paint'] = ([name]) => ({
  width: 1000,
  height: 760,
  markup: landscape(seedOf(name), MOODS[name] ?? 'day', 1000, 760, 440),
})
