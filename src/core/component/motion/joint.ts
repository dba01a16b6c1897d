import { Component, type Node, Sprite, type Vec2 } from '#engine'
import { heard } from './heard'

/** Which side of the node runs from point to point. */
export const JointMode = { VERTICAL: 0, HORIZONTAL: 1 } as const

interface Points {
  point1?: Vec2
  point2?: Vec2
}

interface Nodes {
  node1?: Node | null
  node2?: Node | null
}

/** Stretches and turns its node so that it reaches from one point to another. */
export class Joint extends Component {
  scaleMode: number = JointMode.VERTICAL
  private stands = false
  private fixed: Points | undefined
  private held: Nodes | undefined

  /** Points in the parent's space … */
  get points(): Points | undefined {
    return this.fixed
  }
  set points(points: Points) {
    this.fixed = heard(points, this.apply)
    this.held = undefined
    this.apply()
  }

  /** … or the places of two nodes, as they are when these are set. */
  get nodes(): Nodes | undefined {
    return this.held
  }
  set nodes(nodes: Nodes) {
    this.held = heard(nodes, this.apply)
    this.fixed = undefined
    this.apply()
  }

  override onLoad(): void {
    this.stands = true
    this.apply()
  }

  private readonly apply = (): void => {
    if (!this.stands) return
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
    if (this.fixed) return [this.fixed.point1, this.fixed.point2]
    if (!this.held) return []
    const { parent } = this.node
    const place = (node?: Node | null) => (node && parent?.fromWorld(node.toWorld())) ?? { x: 0, y: 0 }
    return [place(this.held.node1), place(this.held.node2)]
  }
}
