import { moveTo, type Node, type Action as Step, type Vec2 } from '#engine'
import { Action } from './action'

export const Direction = { TOP: 0, LEFT: 1, RIGHT: 2, BOTTOM: 3 } as const

const WAYS = [
  [0, 1],
  [-1, 0],
  [1, 0],
  [0, -1],
] as const

interface Length {
  length?: number
  direction?: number
}

interface Point {
  points?: readonly Vec2[]
}

/** Goes from point to point, or some way and back; `time` is that of two steps. */
export class Move extends Action {
  origPos: Vec2 | undefined
  private way: Length | undefined
  private places: Point | undefined

  get length(): Length | undefined {
    return this.way
  }
  set length(length: Length) {
    this.way = this.heard(length)
    this.places = undefined
  }

  /** In place of a length. */
  get point(): Point | undefined {
    return this.places
  }
  set point(point: Point) {
    this.places = this.heard(point)
    this.way = undefined
  }

  override setTarget(node: Node): void {
    super.setTarget(node)
    this.setOrigPos(node.position)
  }
  setOrigPos(point: Vec2): void {
    this.origPos = point
    if (this.target) this.toOrig(this.target)
  }
  setPoints(points: readonly Vec2[]): void {
    if (this.places && points.length) this.places.points = points
  }
  setLength(length: number): void {
    if (this.way) this.way.length = length
  }
  setDirection(direction: number): void {
    if (this.way) this.way.direction = Math.abs(direction) || Direction.TOP
  }

  protected override _setAction(target: Node): Step[] {
    if (!this.time) return []
    this.toOrig(target)
    const points = this.places ? (this.places.points ?? []) : this.thereAndBack(target)
    return points.map(({ x, y }) => moveTo(this.time / 2, x, y))
  }

  protected override toOrig(target: Node): void {
    if (!this.isSetOrig) return
    this.origPos ??= target.position
    target.position = this.origPos
  }

  private thereAndBack({ x, y }: Node): Vec2[] {
    const { length = 0, direction = Direction.TOP } = this.way ?? {}
    const [across, up] = WAYS[direction] ?? WAYS[Direction.TOP]
    return [
      { x: x + across * length, y: y + up * length },
      { x, y },
    ]
  }
}
