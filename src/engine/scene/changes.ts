import type { Node } from './node'

/** What the drawing side has to learn about a node again, as bits. */
export const Change = {
  /** Position, scale, rotation, skew. */
  place: 1,
  /** What its components show: pictures, texts, their size and colour. */
  paint: 2,
  /** Nothing that it keeps: opacity, children, their order. */
  look: 4,
} as const

export const screen = {
  /** All has to be drawn anew. */
  stale: true,
  /** What was seen in the last frame and has changed since. */
  changed: [] as Node[],
  /** Drawn frames so far. */
  drawn: 0,
  /** The last of them in which all was drawn anew. */
  whole: 1,
  /** Seconds for which the player has watched; a frame that hung shows nothing new, so it counts little. */
  time: 0,
}
