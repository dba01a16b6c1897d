import type { Node } from '../scene/node'

/**
 * The node at a path such as "root/window/button", as downloaded descriptions write it: names, from the top of the
 * tree that holds `from`. Of several nodes of one name all are searched on.
 */
export function nodeAt(from: Node, path: string): Node | undefined {
  const names = path.split('/')
  let top = from
  while (top.parent) top = top.parent
  let level = [top]
  for (const name of names.slice(1))
    level = level.flatMap((node) => node.children.filter((child) => child.name === name))
  const found = top.name === names[0] ? (level[0] ?? top) : from
  return found.name === names.at(-1) ? found : undefined
}
