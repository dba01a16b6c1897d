// Outlines in a picture, as the paths of SVG.

/** In the picture, or on a surface. */
export type Flat = readonly [x: number, y: number, depth?: number]

export const short = (value: number) => String(Math.round(value * 10) / 10)
export const line = (points: readonly Flat[]) =>
  points.map(([x, y], i) => `${i ? 'L' : 'M'}${short(x)} ${short(y)}`).join('')

export function replacePairs(shape: string, change: (u: number, v: number) => Flat): string {
  return shape.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, u, v) => {
    const [x, y] = change(+u, +v)
    return `${short(x)} ${short(y)}`
  })
}

/** Above 0 for points in the order in which a hull has them. */
export const turning = (points: readonly Flat[]) =>
  points.reduce((sum, [x, y], i) => {
    const [nextX, nextY] = points[(i + 1) % points.length]!
    return sum + x * nextY - nextX * y
  }, 0)

/** The points that a band around all of them would touch. */
export function hull(points: Flat[]): Flat[] {
  const sorted = points.sort((a, b) => a[0] - b[0] || a[1] - b[1])
  const half = (all: Flat[]) => {
    const kept: Flat[] = []
    for (const p of all) {
      while (kept.length > 1) {
        const [a, b] = [kept.at(-2)!, kept.at(-1)!]
        if ((b[0] - a[0]) * (p[1] - a[1]) > (b[1] - a[1]) * (p[0] - a[0])) break
        kept.pop()
      }
      kept.push(p)
    }
    return kept.slice(0, -1)
  }
  return [...half(sorted), ...half(sorted.toReversed())]
}

/** Three more points between each two, on a smooth curve through all. */
export function curve<P extends readonly number[]>(points: readonly P[]): P[] {
  const at = (i: number) => points[Math.max(0, Math.min(points.length - 1, i))]!
  const between = (i: number, t: number) =>
    points[0]!.map((_, j) => {
      const [a, b, c, d] = [at(i - 1)[j]!, at(i)[j]!, at(i + 1)[j]!, at(i + 2)[j]!]
      return (
        0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3)
      )
    }) as unknown as P
  return [
    ...points.slice(1).flatMap((_, i) => [0, 0.25, 0.5, 0.75].map((t) => between(i, t))),
    points.at(-1)!,
  ]
}

interface Bead {
  x: number
  y: number
  r: number
}

export const disc = ({ x, y, r }: Bead) => {
  const arc = `A${short(r)} ${short(r)} 0 1 1 `
  return `M${short(x - r)} ${short(y)}${arc}${short(x + r)} ${short(y)}${arc}${short(x - r)} ${short(y)}Z`
}

/** A closed curve through points of the picture; corners stay sharp. */
export function rounded(points: readonly { at: readonly number[]; corner?: unknown }[]): string {
  const near = (i: number) => points[(i + points.length) % points.length]!
  /** The curve's handle on the way from a point to the one after it (1) or before it (-1). */
  const handle = (i: number, way: 1 | -1) => {
    const { at, corner } = near(i)
    const [before, after] = [near(i - 1).at, near(i + 1).at]
    const reach = corner ? 0 : way / 6
    return [0, 1].map((axis) => short(at[axis]! + (after[axis]! - before[axis]!) * reach)).join(' ')
  }
  const place = (i: number) => near(i).at.slice(0, 2).map(short).join(' ')
  return `M${place(0)}${points.map((_, i) => `C${handle(i, 1)} ${handle(i + 1, -1)} ${place(i + 1)}`).join('')}Z`
}

/** The outline around two circles and what lies between them. */
export function link(a: Bead, b: Bead): string {
  const length = Math.hypot(b.x - a.x, b.y - a.y)
  if (length <= Math.abs(a.r - b.r) + 0.05) return disc(a.r > b.r ? a : b)
  const along = Math.atan2(b.y - a.y, b.x - a.x)
  const open = Math.acos((a.r - b.r) / length)
  const at = ({ x, y, r }: Bead, angle: number) =>
    `${short(x + r * Math.cos(angle))} ${short(y + r * Math.sin(angle))}`
  const round = ({ r }: Bead, large: boolean) => `A${short(r)} ${short(r)} 0 ${large ? 1 : 0} 1 `
  return (
    `M${at(a, along - open)}L${at(b, along - open)}${round(b, open > Math.PI / 2)}${at(b, along + open)}` +
    `L${at(a, along + open)}${round(a, open < Math.PI / 2)}${at(a, along - open)}Z`
  )
}
