import { moveTo, type Node, type Action as Step, type Vec2 } from '#engine'
import { Action } from './action'

export const Direction = { TOP: 0, LEFT: 1, RIGHT: 2, BOTTOM: 3 } as const

const WAYS = [
  [0, 1],
  [-1, 0],
  [1, 0],
  [0, -1],
] as const

/** Goes from point to point, or some way and back; `time` is that of two steps. */
export class Move extends Action {
  origPos: Vec2 | undefined
  length = 0
  direction: number = Direction.TOP
  /** In place of a length. */
  points: readonly Vec2[] | undefined

  override setTarget(node: Node): void {
    super.setTarget(node)
    this.setOrigPos(node.position)
  }
  setOrigPos(point: Vec2): void {
    this.origPos = point
    if (this.target) this.toOrig(this.target)
  }
  setPoints(points: readonly Vec2[]): void {
    if (!this.points || !points.length) return
    this.points = points
    this.run()
  }
  setLength(length: number): void {
    if (this.points) return
    this.length = length
    this.run()
  }
  setDirection(direction: number): void {
    if (this.points) return
    this.direction = Math.abs(direction) || Direction.TOP
    this.run()
  }

  protected override _setAction(target: Node): Step[] {
    if (!this.time) return []
    this.toOrig(target)
    return (this.points ?? this.thereAndBack(target)).map(({ x, y }) => moveTo(this.time / 2, x, y))
  }

  protected override toOrig(target: Node): void {
    if (!this.isSetOrig) return
    this.origPos ??= target.position
    target.position = this.origPos
  }

  private thereAndBack({ x, y }: Node): Vec2[] {
    const [across, up] = WAYS[this.direction] ?? WAYS[Direction.TOP]
    return [
      { x: x + across * this.length, y: y + up * this.length },
      { x, y },
    ]
  }
}
