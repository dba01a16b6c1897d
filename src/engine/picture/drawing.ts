import { type ColorLike, toColor } from '../color'
import type { Rect, Vec2 } from '../geometry'
import { covers, fan, stroke, triangulate } from './outline'
import type { Patch } from './patch'

/** How a shape is drawn. Without a fill and a stroke it is filled white. */
export interface Ink {
  fill?: ColorLike
  stroke?: ColorLike
  /** Of the stroke; 1 unless set. */
  width?: number
  /** 0 to 255. */
  opacity?: number
}

/** Shapes drawn one over the other, measured from the node's anchor point. */
export class Drawing {
  readonly patches: Patch[] = []

  constructor(private readonly changed: () => void) {}

  clear(): void {
    this.patches.length = 0
    this.changed()
  }

  holds(point: Vec2): boolean {
    return this.patches.some((patch) => covers(patch, point))
  }

  rect({ x, y, width, height }: Rect, ink?: Ink): void {
    const corners = [
      { x, y },
      { x: x + width, y },
      { x: x + width, y: y + height },
      { x, y: y + height },
    ]
    this.shape(corners, fan, ink)
  }

  roundRect({ x, y, width, height }: Rect, radius: number, ink?: Ink): void {
    const r = Math.min(radius, width / 2, height / 2)
    this.shape(
      [
        ...arc({ x: x + width - r, y: y + height - r }, r, 0, 0.25),
        ...arc({ x: x + r, y: y + height - r }, r, 0.25, 0.5),
        ...arc({ x: x + r, y: y + r }, r, 0.5, 0.75),
        ...arc({ x: x + width - r, y: y + r }, r, 0.75, 1),
      ],
      fan,
      ink,
    )
  }

  circle(middle: Vec2, radius: number, ink?: Ink): void {
    this.shape(arc(middle, radius, 0, 1).slice(1), fan, ink)
  }

  /** Any outline that does not cross itself. */
  polygon(corners: readonly Vec2[], ink?: Ink): void {
    this.shape(corners, triangulate, ink)
  }

  line(points: readonly Vec2[], ink: Omit<Ink, 'fill'>): void {
    this.add(stroke(points, ink.width), ink.stroke ?? 0xffffff, ink)
  }

  private shape(corners: readonly Vec2[], filled: (corners: readonly Vec2[]) => Patch, ink: Ink = {}): void {
    const { fill, stroke: rim, width } = ink
    if (fill !== undefined || rim === undefined) this.add(filled(corners), fill ?? 0xffffff, ink)
    if (rim !== undefined) this.add(stroke(corners, width, true), rim, ink)
  }

  private add(patch: Patch, color: ColorLike, { opacity = 255 }: Ink): void {
    patch.color = toColor(color)
    patch.opacity = opacity / 255
    this.patches.push(patch)
    this.changed()
  }
}

/** Points on a circle between two parts of a turn, counter-clockwise from the right; close enough to look round. */
function arc(middle: Vec2, radius: number, from: number, to: number): Vec2[] {
  const steps = Math.max(2, Math.ceil((to - from) * 8 * Math.sqrt(radius)))
  return Array.from({ length: steps + 1 }, (_, i) => {
    const angle = (from + ((to - from) * i) / steps) * 2 * Math.PI
    return { x: middle.x + radius * Math.cos(angle), y: middle.y + radius * Math.sin(angle) }
  })
}
