import { Component, copyNode, Node, type Vec2 } from '#engine'
import { combat_str_item, type Fill } from './combat_str_item'

/** Up to so many texts rise from one point; each new one pushes the older ones further up. */
export class combat_str<Args extends unknown[] = unknown[]> extends Component {
  maxNum = 5
  defaultPos: Vec2 = { x: 0, y: 0 }
  /** How far a text rises, and how much further with each push. */
  maxOffset: Vec2 = { x: 0, y: 140 }
  offsetAdd: Vec2 = { x: 0, y: 40 }
  maxScale = 2
  minScale = 1
  speed = 8
  /** Waits before and after the rise, on a clock that runs at `speed`. */
  delayStart = 0
  delayFinish = 3

  private free: combat_str_item<Args>[] = []
  /** The oldest first. */
  private showing: combat_str_item<Args>[] = []

  /** Each text is a copy of the template, which `fill` writes. */
  init(template: Node, fill: Fill<Args>): void {
    this.free = Array.from({ length: this.maxNum }, () => {
      const node = new Node('combat_str_item')
      const item: combat_str_item<Args> = node.addComponent(combat_str_item<Args>)
      item.init(this, copyNode(template), fill)
      this.node.addChild(node)
      return item
    })
  }

  show(...args: Args): void {
    if (this.free.length === 0) this.showing[0]?.finish()
    for (const item of [...this.showing]) item.push()
    const item = this.free.pop()
    if (!item) return
    this.showing.push(item)
    item.show(...args)
  }

  /** An entry has ended. */
  release(item: combat_str_item<Args>): void {
    this.showing = this.showing.filter((other) => other !== item)
    this.free.push(item)
  }

  override cleanUp(): void {
    for (const { node } of [...this.free, ...this.showing]) node.destroy()
  }
}
