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

/** True when the node can be seen at that world point, or is small and near enough. */
export const hits = (node: Node, point: Vec2): boolean => missedBy(node, point) !== undefined

/**
 * The nodes that a touch is offered to, topmost first. Of the small ones that it only comes near, the nearest gets it,
 * unless the finger lies right on another button.
 */
export function aimedAt(root: Node, point: Vec2): Node[] {
  const under: Node[] = []
  /** The first that keeps the touch to itself: others may lie over everything. */
  let top: Node | undefined
  let near: { node: Node; miss: number } | undefined
  for (const node of touchable(root)) {
    const miss = missedBy(node, point)
    if (miss === 0) {
      under.push(node)
      if (!node.passTouches) top ??= node
    } else if (miss && !top && (!near || miss < near.miss)) near = { node, miss }
  }
  if (near && !top?.leastTouch) under.splice(top ? under.indexOf(top) : under.length, 0, near.node)
  return under
}

/** How far a world point lies beside the node; nothing when it is out of the node's reach or cut off. */
function missedBy(node: Node, point: Vec2): number | undefined {
  if (!node.activeInHierarchy) return undefined
  const own = node.worldMatrix.inverse()?.apply(point)
  if (!own) return undefined
  own.x *= node._zoom
  own.y *= node._zoom
  const polygon = node.getComponent(Polygon)
  const inside = polygon ? polygon.holds(own) : rectHolds(node.box, own)
  if (!inside && (polygon || !node.leastTouch)) return undefined
  for (let above = node.parent; above; above = above.parent) {
    if (above.clip && !above.clip.holds(point)) return undefined
  }
  return inside ? 0 : distanceInReach(node, point)
}

function distanceInReach({ worldBox, leastTouch, _zoom }: Node, point: Vec2): number | undefined {
  if (!worldBox.width || !worldBox.height) return undefined
  const [width, height] = [worldBox.width / _zoom, worldBox.height / _zoom]
  const across = Math.abs(point.x - worldBox.x - worldBox.width / 2)
  const up = Math.abs(point.y - worldBox.y - worldBox.height / 2)
  if (across > Math.max(width, leastTouch) / 2 || up > Math.max(height, leastTouch) / 2) return undefined
  return Math.hypot(Math.max(0, across - width / 2), Math.max(0, up - height / 2)) || undefined
}
