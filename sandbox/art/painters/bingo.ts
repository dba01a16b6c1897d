import { landscape } from '../landscape'
import type { Painter } from '../painter'

// The meadow on which the bingo's prize creature stands.

export const path: Painter['path'] = /^xingyunbingo\/icon_xybingo_bj$/
export const samples = ['xingyunbingo/icon_xybingo_bj']

export const paint: Painter['paint'] = () => ({
  width: 1000,
  height: 560,
  markup: landscape(75, 'day', 1000, 560, 420),
})
