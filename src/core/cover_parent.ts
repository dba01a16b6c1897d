import { type Node, Widget } from '#engine'

/** From now on the node keeps to all edges of its parent. */
export function coverParent(node: Node): void {
  const widget = node.getComponent(Widget) ?? node.addComponent(Widget)
  Object.assign(widget, { left: 0, right: 0, top: 0, bottom: 0 })
}
