/** A square picture as a net of corners that bones can bend. */
export interface Net {
  corners: readonly (readonly [u: number, v: number])[]
  triangles: number[]
  /** How many corners lie on the edge; they come first, in order. */
  edge: number
}

/** A net of so many squares to each side; u and v run from the upper left corner. */
export function net(side: number): Net {
  const edge = [
    ...Array.from({ length: side }, (_, i) => [i, 0]),
    ...Array.from({ length: side }, (_, i) => [side, i]),
    ...Array.from({ length: side }, (_, i) => [side - i, side]),
    ...Array.from({ length: side }, (_, i) => [0, side - i]),
  ]
  const inner = Array.from({ length: (side - 1) ** 2 }, (_, i) => [
    1 + (i % (side - 1)),
    1 + Math.floor(i / (side - 1)),
  ])
  const points = [...edge, ...inner]
  const index = (x: number, y: number) => points.findIndex(([px, py]) => px === x && py === y)
  const triangles = Array.from({ length: side * side }, (_, i) => {
    const [x, y] = [i % side, Math.floor(i / side)]
    const [a, b, c, d] = [index(x, y), index(x + 1, y), index(x + 1, y + 1), index(x, y + 1)]
    return [a, b, c, a, c, d]
  })
  return {
    corners: points.map(([x, y]) => [x! / side, y! / side] as const),
    triangles: triangles.flat(),
    edge: edge.length,
  }
}
