import { rectHolds, type Vec2 } from '../geometry'
import { Component } from '../scene/component'
import type { Node } from '../scene/node'
import type { TouchType } from './finger'

/** What a mask leaves visible. */
export interface Clip {
  /** `point` is a world point. */
  holds(point: Vec2): boolean
}

/** Gives its node an outline that touches must meet, in place of the rectangle. */
export class Polygon extends Component {
  /** Corners, measured from the node's anchor point. */
  points: readonly Vec2[] = []

  holds({ x, y }: Vec2): boolean {
    const { points } = this
    let inside = false
    let before = points.at(-1)!
    for (const point of points) {
      if (point.y > y !== before.y > y) {
        const edge = before.x + ((y - before.y) / (point.y - before.y)) * (point.x - before.x)
        if (x < edge) inside = !inside
      }
      before = point
    }
    return inside
  }
}

const TYPES: readonly TouchType[] = [
  'touch-start',
  'touch-move',
  'touch-end',
  'touch-cancel',
  'mouse-wheel',
  'mouse-up',
]
const HEARD = TYPES.flatMap((type) => [type, `capture ${type}`] as const)

function takesTouches(node: Node): boolean {
  return Boolean(node._touchHearers?.length) || HEARD.some((type) => node.hears(type))
}

/** The visible nodes that take touches, topmost first. */
export function touchable(node: Node, found: Node[] = []): Node[] {
  const { children } = node
  for (let i = children.length - 1; i >= 0; i--) {
    if (children[i]!.activeInHierarchy) touchable(children[i]!, found)
  }
  if (takesTouches(node)) found.push(node)
  return found
}

/** True when the node can be seen at that world point. */
export function hits(node: Node, point: Vec2): boolean {
  if (!node.activeInHierarchy) return false
  const own = node.worldMatrix.inverse()?.apply(point)
  if (!own) return false
  own.x *= node._zoom
  own.y *= node._zoom
  const polygon = node.getComponent(Polygon)
  if (!(polygon ? polygon.holds(own) : rectHolds(node.box, own))) return false
  for (let above = node.parent; above; above = above.parent) {
    if (above.clip && !above.clip.holds(point)) return false
  }
  return true
}
