import { INK, mix } from '../colours'
import {
  add,
  apply,
  cross,
  direction,
  dot,
  multiply,
  RAD,
  scale,
  type Turn,
  turn,
  unit,
  type Vec,
} from './space'

/** How far a being is turned: all views look to the right, the left ones are these mirrored. */
export const VIEWS = { front: 0, 'front-side': 42, side: 72, 'back-side': 136, back: 180 } as const
export type View = keyof typeof VIEWS

type Flat = readonly [x: number, y: number]
type Point = readonly [x: number, y: number, z: number, radius: number]

interface Layer {
  /** Added to the depth: above 0 comes forward. */
  bias?: number
  line?: number
}

type Paint = string | ({ colour: string } & Layer)

/** A shape as it lies in the picture; what is painted on its surface is in `over`. */
interface Part {
  depth: number
  outline: string
  colour: string
  line: number
  thick: number
  over: string[]
}

/** An ellipsoid in the picture, with what is needed to paint on its surface. */
export interface Ball extends Part {
  /** The surface direction that faces the viewer, and two across it. */
  facing: Vec
  across: readonly [Vec, Vec]
  place: (surface: Vec) => Flat
}

const short = (value: number) => String(Math.round(value * 10) / 10)
const line = (points: readonly Flat[]) =>
  points.map(([x, y], i) => `${i ? 'L' : 'M'}${short(x)} ${short(y)}`).join('')

/**
 * A small solid body made of balls, tubes and plates, turned and projected into a 200 x 200 picture
 * whose ground point is (100, 172). Every view shows the same body.
 */
export class Solid {
  /** From -1 to 1: which foot is forward; `lift` is how far the step is under way. */
  readonly swing: number
  readonly lift: number
  /** Height of the whole body above the ground. */
  rise = 0
  private readonly camera: Turn
  private readonly parts: Part[] = []
  private readonly paints = new Map<string, string>()

  constructor(
    readonly view: View,
    step: number,
    private readonly size: number,
  ) {
    const downward = 13
    this.camera = multiply(turn(downward), turn(0, VIEWS[view]))
    this.swing = Math.sin((step * Math.PI) / 2)
    this.lift = Math.abs(this.swing)
  }

  get fromBehind() {
    return this.camera[2][2] <= 0
  }

  ball(centre: Vec, radii: Vec, colour: string, o: Layer & { turn?: Vec } = {}): Ball {
    const axes = multiply(this.camera, turn(...(o.turn ?? [0, 0, 0])))
    const reach = ([x, y, z]: Vec): Vec => [x * radii[0], y * radii[1], z * radii[2]]
    const [right, up, near] = [axes[0], axes[1], axes[2]].map((axis) => scale(reach(axis), this.size)) as [
      Vec,
      Vec,
      Vec,
    ]
    const down = scale(up, -1)
    const [x, y, depth] = this.project(centre)

    const [a, b, d] = [dot(right, right), dot(right, down), dot(up, up)]
    const [middle, spread] = [(a + d) / 2, Math.hypot((a - d) / 2, b)]
    const [long, narrow] = [Math.sqrt(middle + spread), Math.sqrt(Math.max(middle - spread, 0.01))]
    const tilt = Math.atan2(2 * b, a - d) / 2
    const [dx, dy] = [Math.cos(tilt) * long, Math.sin(tilt) * long]
    const arc = `A${short(long)} ${short(narrow)} ${short(tilt / RAD)} 0 1 `
    const outline = `M${short(x - dx)} ${short(y - dy)}${arc}${short(x + dx)} ${short(y + dy)}${arc}${short(x - dx)} ${short(y - dy)}Z`

    let facing = unit(cross(right, up))
    if (dot(near, facing) < 0) facing = scale(facing, -1)
    const first = unit(cross(facing, Math.abs(facing[1]) < 0.9 ? [0, 1, 0] : [1, 0, 0]))
    const ball: Ball = {
      ...this.part(depth, outline, colour, o),
      facing,
      across: [first, cross(facing, first)],
      place: (v) => [x + dot(right, v), y + dot(down, v)],
    }
    this.parts.push(ball)
    return ball
  }

  /**
   * A spot on a ball, so many degrees right of the nose and up, with its half width and height in degrees.
   * `edge` changes the radius by the angle around the spot.
   */
  mark(
    ball: Ball,
    right: number,
    up: number,
    width: number,
    height: number,
    colour: string,
    o: {
      flat?: boolean
      alpha?: number
      corners?: number
      tilt?: number
      edge?: (angle: number) => number
    } = {},
  ) {
    const centre = direction(right, up)
    const u = unit(cross([0, 1, 0], centre))
    const v = cross(centre, u)
    const tilt = (o.tilt ?? 0) * RAD
    const radius = (angle: number) => {
      const t = angle - tilt
      return (o.edge?.(t) ?? 1) / Math.hypot(Math.cos(t) / (width * RAD), Math.sin(t) / (height * RAD))
    }
    const inside = (p: Vec) =>
      Math.acos(Math.max(-1, Math.min(1, dot(p, centre)))) < radius(Math.atan2(dot(p, v), dot(p, u)))
    const count = o.corners ?? 26
    const rim = Array.from({ length: count }, (_, i): Vec => {
      const angle = (i / count) * 2 * Math.PI
      const reach = radius(angle)
      const aside = add(scale(u, Math.cos(angle)), scale(v, Math.sin(angle)))
      return add(scale(centre, Math.cos(reach)), scale(aside, Math.sin(reach)))
    })
    const shape = this.visible(ball, rim, inside)
    if (!shape) return
    const fill = o.flat ? colour : this.paint(colour)
    const alpha = o.alpha ? ` opacity="${o.alpha}"` : ''
    ball.over.push(`<path d="${shape}" fill="${fill}" fill-rule="evenodd"${alpha}/>`)
  }

  /** The part of a surface polygon that faces the viewer, closed along the ball's edge. */
  private visible(ball: Ball, rim: Vec[], inside: (p: Vec) => boolean): string {
    const { facing, across } = ball
    const draw = (points: Vec[]) => `${line(points.map(ball.place))}Z`
    const seen = rim.map((p) => dot(p, facing) > 0)
    if (seen.every(Boolean)) {
      const around = [across[0], across[1], scale(across[0], -1)].every(inside)
      return (around ? ball.outline : '') + draw(rim)
    }
    if (!seen.some(Boolean)) return inside(facing) ? ball.outline : ''

    const count = rim.length
    const at = (i: number) => rim[(i + count) % count]!
    const shows = (i: number) => seen[(i + count) % count]!
    const crossing = (a: Vec, b: Vec) => {
      const [x, y] = [dot(a, facing), dot(b, facing)]
      return unit(add(a, scale(add(b, scale(a, -1)), x / (x - y))))
    }
    const runs: Vec[][] = []
    const start = seen.findIndex((now, i) => now && !shows(i - 1))
    for (let i = start; i < start + count; ) {
      const run = [crossing(at(i - 1), at(i))]
      while (shows(i) && i < start + count) run.push(at(i++))
      run.push(crossing(at(i - 1), at(i)))
      runs.push(run)
      while (!shows(i) && i < start + count) i++
    }
    const angleOf = (p: Vec) => Math.atan2(dot(p, across[1]), dot(p, across[0]))
    const onEdge = (angle: number) =>
      add(scale(across[0], Math.cos(angle)), scale(across[1], Math.sin(angle)))
    const whole = runs.flatMap((run, i) => {
      const from = angleOf(run.at(-1)!)
      const full = 2 * Math.PI
      let gap = (((angleOf(runs[(i + 1) % runs.length]![0]!) - from) % full) + full) % full
      if (!inside(onEdge(from + gap / 2))) gap -= full
      const steps = Math.ceil(Math.abs(gap) / 0.26)
      return [
        ...run,
        ...Array.from({ length: Math.max(0, steps - 1) }, (_, q) => onEdge(from + (gap * (q + 1)) / steps)),
      ]
    })
    return draw(whole)
  }

  /** A line on a ball through directions [degrees right, degrees up]; `from` keeps it off the ball's edge. */
  stroke(ball: Ball, path: readonly Flat[], colour: string, width: number, from = 0.03) {
    let shape = ''
    let drawing = false
    for (const [right, up] of path) {
      const p = direction(right, up)
      if (dot(p, ball.facing) > from) {
        const [x, y] = ball.place(p)
        shape += `${drawing ? 'L' : 'M'}${short(x)} ${short(y)}`
        drawing = true
      } else drawing = false
    }
    if (!shape.includes('L')) return
    ball.over.push(
      `<path d="${shape}" fill="none" stroke="${colour}" stroke-width="${short(width * this.size)}" stroke-linecap="round" stroke-linejoin="round"/>`,
    )
  }

  /** A tube through points, each with its own radius; three and more points make a curve. */
  tube(paint: Paint, ...points: readonly Point[]) {
    const { colour, ...layer } = typeof paint === 'string' ? { colour: paint } : paint
    const beads = (points.length > 2 ? curve(points) : points).map(([x, y, z, radius]) => {
      const [px, py, depth] = this.project([x, y, z])
      return { x: px, y: py, depth, r: Math.max(0.6, radius) * this.size }
    })
    const shape = beads
      .slice(1)
      .map((to, i) => link(beads[i]!, to))
      .join('')
    const depth = beads.reduce((sum, bead) => sum + bead.depth, 0) / beads.length
    this.parts.push(this.part(depth, shape, colour, layer))
  }

  /** A flat plate: its corner, the two directions it spreads in, and its outline in those. */
  plate(
    corner: Vec,
    along: Vec,
    upward: Vec,
    shape: string,
    colour: string,
    o: Layer & { thick?: number } = {},
  ) {
    const at = (u: number, v: number) => this.project(add(corner, add(scale(along, u), scale(upward, v))))
    const outline = replacePairs(shape, (u, v) => {
      const [x, y] = at(u, v)
      return [x, y]
    })
    this.parts.push({ ...this.part(at(0.5, 0.5)[2], outline, colour, o), thick: o.thick ?? 3 })
  }

  /** A flat sign that always faces the viewer; its outline is in units of `size` around the centre. */
  sign(centre: Vec, size: number, shape: string, colour: string, bias: number) {
    const [x, y, depth] = this.project(centre)
    const unitSize = size * this.size
    const outline = replacePairs(shape, (u, v) => [x + u * unitSize, y - v * unitSize])
    this.parts.push({ ...this.part(depth, outline, colour, { bias }), thick: 2 })
  }

  /** The whole body as SVG markup. */
  draw(): string {
    const sorted = [...this.parts].sort((a, b) => a.depth - b.depth)
    const rim = sorted.map(({ outline, thick }) => {
      const width = thick ? ` stroke-width="${short(6.4 + thick * this.size)}"` : ''
      return `<path d="${outline}"${width}/>`
    })
    const body = sorted.map((part) => {
      const edge = mix(part.colour, INK, 0.74)
      const fill = this.paint(part.colour)
      const shape = `<path d="${part.outline}"`
      const over = part.over.join('')
      if (!part.thick) {
        const around = part.line ? ` stroke="${edge}" stroke-width="${short(part.line * 2)}"` : ''
        return `${shape} fill="${fill}"${around}/>${over}`
      }
      const thick = part.thick * this.size
      const under = `${shape} fill="${edge}" stroke="${edge}" stroke-width="${short(thick + part.line * 2)}"/>`
      return `${under}${shape} fill="${fill}" stroke="${part.colour}" stroke-width="${short(thick)}"/>${over}`
    })
    return (
      `<defs>${[...this.paints.values()].join('')}</defs><g stroke-linejoin="round" stroke-linecap="round">` +
      `<g fill="${INK}" stroke="${INK}" stroke-width="6.4">${rim.join('')}</g><g paint-order="stroke">${body.join('')}</g></g>`
    )
  }

  private project([x, y, z]: Vec): Vec {
    const [px, py, depth] = apply(this.camera, [x, y + this.rise, z])
    return [100 + px * this.size, 172 - py * this.size, depth]
  }

  private part(depth: number, outline: string, colour: string, o: Layer): Part {
    return { depth: depth + (o.bias ?? 0), outline, colour, line: o.line ?? 1.5, thick: 0, over: [] }
  }

  private paint(colour: string): string {
    const id = `c${colour.slice(1)}`
    if (!this.paints.has(id)) {
      const [light, dark] = [mix(colour, '#FFFFFF', 0.42), mix(colour, '#6A2F7A', 0.36)]
      this.paints.set(
        id,
        `<radialGradient id="${id}" cx=".36" cy=".24" r=".86"><stop stop-color="${light}"/><stop offset=".48" stop-color="${colour}"/><stop offset="1" stop-color="${dark}"/></radialGradient>`,
      )
    }
    return `url(#${id})`
  }
}

function replacePairs(shape: string, change: (u: number, v: number) => Flat): string {
  return shape.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, u, v) => change(+u, +v).map(short).join(' '))
}

/** Three more points between each two, on a smooth curve through all. */
function curve(points: readonly Point[]): Point[] {
  const at = (i: number) => points[Math.max(0, Math.min(points.length - 1, i))]!
  const between = (i: number, t: number) =>
    [0, 1, 2, 3].map((j) => {
      const [a, b, c, d] = [at(i - 1)[j]!, at(i)[j]!, at(i + 1)[j]!, at(i + 2)[j]!]
      return (
        0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3)
      )
    }) as unknown as Point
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

/** The outline around two circles and what lies between them. */
function link(a: Bead, b: Bead): string {
  const length = Math.hypot(b.x - a.x, b.y - a.y)
  if (length <= Math.abs(a.r - b.r) + 0.05) {
    const { x, y, r } = a.r > b.r ? a : b
    const arc = `A${short(r)} ${short(r)} 0 1 1 `
    return `M${short(x - r)} ${short(y)}${arc}${short(x + r)} ${short(y)}${arc}${short(x - r)} ${short(y)}Z`
  }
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
