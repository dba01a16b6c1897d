import { icon } from '../icons'
import type { Painter } from '../painter'
import { inset } from '../svg'

// The plum cloth around the game on wide screens; it is laid in tiles.

export const path: Painter['path'] = /^common\/mask-bg$/
export const samples = ['common/mask-bg']

export const paint: Painter['paint'] = () => ({
  width: 240,
  height: 240,
  markup: inset(0, 0, 240, 240, '0 0 64 64', icon('backdrop')),
})
