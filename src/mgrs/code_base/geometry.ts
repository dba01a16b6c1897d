interface Point {
  x: number
  y: number
}

const degrees = (radians: number) => (radians * 180) / Math.PI

export const calculateDistanece = (a: Point, b: Point) => Math.hypot(b.x - a.x, b.y - a.y)

/** The way from a to b in whole degrees, clockwise from straight up, -180 to 180. */
export const getAngle = (a: Point, b: Point) => Math.round(degrees(Math.atan2(b.x - a.x, b.y - a.y)))

/**
 * With the flag one of eight directions: 0 up, then clockwise; halfway between two the lower one.
 * Without it the degrees clockwise from the right, where straight up is 270.
 */
export function calculateDirection(a: Point, b: Point, eightWay = false) {
  const distance = calculateDistanece(a, b)
  if (distance === 0) return 0
  const fromUp = degrees(Math.acos((b.y - a.y) / distance))
  const bearing = b.x > a.x ? fromUp : 360 - fromUp
  return eightWay ? Math.abs(Math.ceil(bearing / 45 - 0.5)) % 8 : bearing - 90
}
