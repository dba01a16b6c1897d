import type { Node } from '#engine'

const GAP = 12

/** Keeps two nodes, held at the left and the right of a third, each half as wide as that. */
export function shareWidth(whole: Node, ...halves: Node[]): void {
  const share = () => {
    for (const half of halves) half.width = (whole.width - GAP) / 2
  }
  whole.on('size', share)
  share()
}
