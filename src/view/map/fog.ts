import { Mask, type Node, type Size, type Vec2 } from '#engine'

/** Half a cell: the fog opens once at each spot that the role passes. */
const SPOT = 8

/** Covers a small map but for where the role has been. */
export class Fog {
  private readonly seen = new Set<string>()

  /** `node` is an inverted mask around the sprite "mask"; the role sees `brush` pixels far. */
  constructor(
    readonly node: Node,
    private readonly map: Size,
    private readonly brush: number,
  ) {
    node.setPosition(map.width / 2, map.height / 2)
    node.child('mask')!.setSize(map.width, map.height)
    this.holes.clear()
  }

  /** False where it is open already. */
  open({ x, y }: Vec2): boolean {
    const spot = `${Math.round(x / SPOT)} ${Math.round(y / SPOT)}`
    if (this.seen.has(spot)) return false
    this.seen.add(spot)
    this.holes.circle({ x: x - this.map.width / 2, y: y - this.map.height / 2 }, this.brush)
    return true
  }

  private get holes() {
    return this.node.getComponent(Mask)!.drawing
  }
}
