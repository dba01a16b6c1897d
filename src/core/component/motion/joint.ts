import { Component, type Node, Sprite, type Vec2 } from '#engine'

/** Which side of the node runs from point to point. */
export const JointMode = { VERTICAL: 0, HORIZONTAL: 1 } as const

/** Stretches and turns its node so that it reaches from one point to another. */
export class Joint extends Component {
  scaleMode: number = JointMode.VERTICAL
  /** Points in the parent's space … */
  points: { point1: Vec2; point2: Vec2 } | undefined
  /** … or the places of two nodes. */
  nodes: { node1: Node; node2: Node } | undefined

  override onLoad(): void {
    this.apply()
  }

  setPoints(point1: Vec2, point2: Vec2): void {
    this.points = { point1, point2 }
    this.nodes = undefined
    this.apply()
  }

  private apply(): void {
    const [from, to] = this.ends()
    if (!from || !to) return
    const { node } = this
    const x = to.x - from.x
    const y = to.y - from.y
    const size = this.getComponent(Sprite)?.spriteFrame?.size ?? node.size
    const length = Math.hypot(x, y)
    const turn = (Math.atan2(y, x) * 180) / Math.PI
    node.position = from
    if (this.scaleMode === JointMode.VERTICAL) {
      node.setSize(size.width, length)
      node.setAnchor(0.5, 0)
      node.angle = turn - 90
    } else {
      node.setSize(length, size.height)
      node.setAnchor(0, 0.5)
      node.angle = turn
    }
  }

  private ends(): (Vec2 | undefined)[] {
    if (this.points) return [this.points.point1, this.points.point2]
    if (!this.nodes) return []
    const { parent } = this.node
    const place = (node: Node) => parent?.fromWorld(node.toWorld()) ?? { x: 0, y: 0 }
    return [place(this.nodes.node1), place(this.nodes.node2)]
  }
}
