import { instantiate, type Node, type NodeRecord } from '#engine'

/** Shows so many copies of a layout in a node that holds nothing else; spare ones are hidden for the next time. */
export function copies(parent: Node, layout: NodeRecord, count: number): Node[] {
  while (parent.children.length < count) parent.addChild(instantiate({ name: 'copy', layout }))
  for (const [at, child] of parent.children.entries()) child.active = at < count
  return parent.children.slice(0, count)
}
