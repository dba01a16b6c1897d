import { landscape, type MoodName } from '../landscape'
import type { Painter } from '../painter'

// The meadows on which the three card shops show their creatures.

const MOODS: MoodName[] = ['day', 'dusk', 'night']

export const path: Painter['path'] = /^welfare\/bg_sssd_bj([1-3])$/
export const samples = [1, 2, 3].map((shop) => `welfare/bg_sssd_bj${shop}`)

export const paint: Painter['paint'] = ([, shop]) => ({
  width: 1000,
  height: 1100,
  markup: landscape(Number(shop) * 17, MOODS[Number(shop) - 1]!, 1000, 1100, 380),
})
