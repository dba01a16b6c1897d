import type { Vec2 } from '#engine'

/** A point counts as reached from this near, on each axis. */
export const NEAR = 5

export const isNear = (a: Vec2, b: Vec2, range = NEAR) =>
  Math.abs(a.x - b.x) <= range && Math.abs(a.y - b.y) <= range

/** The place on the way from a to b after so many pixels, b at the most. */
export function onTheWay(a: Vec2, b: Vec2, pixels: number): Vec2 {
  const share = Math.min(1, pixels / (Math.hypot(b.x - a.x, b.y - a.y) || 1))
  return { x: a.x + (b.x - a.x) * share, y: a.y + (b.y - a.y) * share }
}
