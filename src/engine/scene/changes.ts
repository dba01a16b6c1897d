import type { Node } from './node'

/** What the drawing side has to learn about a node again, as bits. */
export const Change = {
  /** Position, scale, rotation, skew. */
  place: 1,
  /** Size or anchor. */
  box: 2,
  /** Opacity, colour. */
  tint: 4,
  /** Children, their order, active state. */
  tree: 8,
  /** What a component shows. */
  paint: 16,
  all: 31,
} as const

/** The drawn nodes that changed since the last frame was drawn. */
export const changedNodes: Node[] = []
