/** What the drawing side has to learn about a node again, as bits. */
export const Change = {
  /** Nothing that it keeps: opacity, children, their order. */
  look: 0,
  /** Position, scale, rotation, skew. */
  place: 1,
  /** What its components show: pictures, texts, their size and colour. */
  paint: 2,
} as const

/** `stale`: something that is seen changed since the last frame was drawn. `drawn`: frames so far. */
export const screen = { stale: true, drawn: 0 }
