import { type Component, type ComponentClass, instantiate, type Node } from '#engine'

/** So many cells under `parent`, whose children are all of that layout; spare ones are hidden and kept. */
export function cellsOf<Cell extends Component>(
  parent: Node,
  cell: ComponentClass<Cell>,
  count: number,
): Cell[] {
  while (parent.children.length < count) parent.addChild(instantiate(cell.name))
  for (const [at, node] of parent.children.entries()) node.active = at < count
  return parent.children.slice(0, count).map((node) => node.getComponent(cell)!)
}
