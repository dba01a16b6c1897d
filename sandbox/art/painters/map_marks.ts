import type { Painter } from '../painter'
import { box, flat, line } from '../svg'
import { CELL } from '../world/land'

// The tiles that all maps share: a blocked cell and a hidden one. Maps show them to their makers only.

export const path: Painter['path'] = /^map\/tiled_jz$/
export const samples = ['map/tiled_jz']

export const paint: Painter['paint'] = () => ({
  width: 8 * CELL,
  height: CELL,
  markup:
    flat(box(2, 2, CELL - 4, CELL - 4, 6), '#F05B50', 0.6) +
    line('M9 9L23 23M23 9L9 23', '#FFFFFF', 4) +
    flat(box(CELL + 2, 2, CELL - 4, CELL - 4, 6), '#2B1B45', 0.5),
})
