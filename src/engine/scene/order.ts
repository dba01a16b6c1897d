import type { Node } from './node'

/** From the top of the tree down, each node's place among its siblings. */
const placesOf = (node: Node): number[] =>
  node.parent ? [...placesOf(node.parent), node.parent.children.indexOf(node)] : []

/** Sorts nodes from back to front. */
export function byDrawOrder(a: Node, b: Node): number {
  const others = placesOf(b)
  return placesOf(a).reduce((order, place, depth) => order || place - (others[depth] ?? -1), 0)
}
