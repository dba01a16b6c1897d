/** A point on the land, in cells. */
export type Spot = readonly [x: number, y: number]

/** Ground as wide as a thick line: a street, a river; a single spot makes a round square or a pond. */
export class Strip {
  private readonly line: readonly Spot[]

  constructor(
    points: readonly Spot[],
    readonly width: number,
    winding = false,
  ) {
    this.line = winding ? wind(points) : points
  }

  covers(x: number, y: number, margin = 0): boolean {
    const reach = this.width / 2 + margin
    for (let i = 0; i < this.line.length; i++) {
      const from = this.line[i]!
      if (isNear(x, y, from, this.line[i + 1] ?? from, reach)) return true
    }
    return false
  }

  /** Its middle line as a path in a picture with so many pixels to a cell. */
  path(scale: number): string {
    const [first, ...others] = this.line.map(([x, y]) => `${Math.round(x * scale)} ${Math.round(y * scale)}`)
    return `M${first}${others.length ? `L${others.join('L')}` : 'h.1'}`
  }
}

function isNear(x: number, y: number, a: Spot, b: Spot, reach: number): boolean {
  if (x + reach < Math.min(a[0], b[0]) || x - reach > Math.max(a[0], b[0])) return false
  if (y + reach < Math.min(a[1], b[1]) || y - reach > Math.max(a[1], b[1])) return false
  const [dx, dy] = [b[0] - a[0], b[1] - a[1]]
  const share = ((x - a[0]) * dx + (y - a[1]) * dy) / (dx * dx + dy * dy || 1)
  const near = Math.min(1, Math.max(0, share))
  return (x - a[0] - dx * near) ** 2 + (y - a[1] - dy * near) ** 2 < reach * reach
}

/** Rounds the corners of a line. */
function wind(points: readonly Spot[]): readonly Spot[] {
  let line = points
  for (let times = 0; times < 3; times++) {
    const cut = line.slice(1).flatMap(([bx, by], i): Spot[] => {
      const [ax, ay] = line[i]!
      return [
        [ax * 0.75 + bx * 0.25, ay * 0.75 + by * 0.25],
        [ax * 0.25 + bx * 0.75, ay * 0.25 + by * 0.75],
      ]
    })
    line = [line[0]!, ...cut, line.at(-1)!]
  }
  return line
}
