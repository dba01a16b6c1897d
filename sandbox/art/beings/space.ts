/**
 * Vector and rotation maths on plain tuples, with x to the right, y up and z out of the nose. A
 * `Turn` is a matrix held as three rows, so applying it takes one dot product per row. Angles come
 * in as degrees and are turned into a matrix or a direction of length 1, and no function changes
 * its arguments.
 */
export type Vec = readonly [x: number, y: number, z: number]
export type Turn = readonly [Vec, Vec, Vec]

export const RAD = Math.PI / 180

export const dot = (a: Vec, b: Vec) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2]
export const cross = (a: Vec, b: Vec): Vec => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
]
export const scale = (a: Vec, k: number): Vec => [a[0] * k, a[1] * k, a[2] * k]
export const add = (a: Vec, b: Vec): Vec => [a[0] + b[0], a[1] + b[1], a[2] + b[2]]
/**
 * A vector of length 0 is divided by 1 and stays [0, 0, 0] instead of becoming NaN.
 */
export const unit = (a: Vec) => scale(a, 1 / (Math.hypot(...a) || 1))
export const apply = (m: Turn, v: Vec): Vec => [dot(m[0], v), dot(m[1], v), dot(m[2], v)]

export function multiply(a: Turn, b: Turn): Turn {
  const row = (r: Vec): Vec =>
    [0, 1, 2].map((j) => r[0] * b[0][j]! + r[1] * b[1][j]! + r[2] * b[2][j]!) as never
  return [row(a[0]), row(a[1]), row(a[2])]
}

/** Turns around x, then y, then z, in degrees. */
export function turn(x = 0, y = 0, z = 0): Turn {
  const [sx, sy, sz] = [Math.sin(x * RAD), Math.sin(y * RAD), Math.sin(z * RAD)]
  const [cx, cy, cz] = [Math.cos(x * RAD), Math.cos(y * RAD), Math.cos(z * RAD)]
  const aroundX: Turn = [
    [1, 0, 0],
    [0, cx, -sx],
    [0, sx, cx],
  ]
  const aroundY: Turn = [
    [cy, 0, sy],
    [0, 1, 0],
    [-sy, 0, cy],
  ]
  const aroundZ: Turn = [
    [cz, -sz, 0],
    [sz, cz, 0],
    [0, 0, 1],
  ]
  // The rightmost factor acts first, so x has to stand last; another order gives another rotation.
  return multiply(aroundZ, multiply(aroundY, aroundX))
}

/** The direction so many degrees right of the nose and so many up. */
export function direction(right: number, up: number): Vec {
  const [a, e] = [right * RAD, up * RAD]
  return [Math.sin(a) * Math.cos(e), Math.sin(e), Math.cos(a) * Math.cos(e)]
}
