import type { Vec2 } from '#engine'
import { calculateDistanece, getAngle } from '../../mgrs/code_base/geometry'

/** By floor; the path steps down once before floors 5 and 11. */
// biome-ignore format: a table
export const FLOOR_PLACES: readonly Vec2[] = [
  { x: 220, y: 0 }, { x: -220, y: 200 }, { x: 220, y: 400 }, { x: 220, y: 800 },
  { x: -220, y: 600 }, { x: -220, y: 1000 }, { x: 220, y: 1200 }, { x: -220, y: 1400 },
  { x: 220, y: 1600 }, { x: 220, y: 2000 }, { x: -220, y: 1800 }, { x: 0, y: 2150 },
]

export const [DASH, DASH_GAP] = [39, 15]
const LAST_STRETCH = 11

export type Side = 'up' | 'down' | 'left' | 'right'

/** The way from a floor to the next: the side that it leaves by, its length, and its degrees clockwise from up. */
export function stretchOf(
  floor: number,
  from: Vec2,
  to: Vec2,
): { side: Side; heigth: number; angle: number } {
  const angle = getAngle(from, to)
  const upright = from.x === to.x
  const heigth = Math.floor(calculateDistanece(from, to)) - (upright ? 50 : 100)
  if (floor === LAST_STRETCH) return { side: 'up', heigth: heigth + 100, angle: angle + 20 }
  if (upright) return { side: to.y > from.y ? 'up' : 'down', heigth, angle }
  return { side: to.x > from.x ? 'right' : 'left', heigth, angle }
}

/** Ten degrees nearer to upright, unless it is upright or level. */
export const tilted = (angle: number) =>
  angle % 90 === 0 ? angle : angle + Math.sign(angle) * (Math.abs(angle) < 90 ? -10 : 10)

export const dashesFor = (length: number) => Math.max(1, Math.ceil((length + DASH_GAP) / (DASH + DASH_GAP)))
