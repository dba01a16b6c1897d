import { Polygon, TouchTarget, type Vec2 } from '#engine'

/** Takes the touches within an outline, for uneven pictures that overlap; the others go to what lies beneath. */
export class SpecialClick extends TouchTarget {
  private hit: (() => void) | undefined

  /** The outline's corners, from the node's anchor point. */
  set points(points: readonly Vec2[]) {
    ;(this.getComponent(Polygon) ?? this.node.addComponent(Polygon)).points = points
  }

  setClickFunc(hit: () => void): void {
    this.hit = hit
  }

  override onTouchStart(): void {
    this.hit?.()
  }
}
