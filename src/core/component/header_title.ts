import { Component, type Node, over, type Running, Widget } from '#engine'

const open = new Set<HeaderTitle>()

const SMALL = 28 / 38
const SECONDS = 0.16

/** The title in the header of a full view, or of a window. It makes room for a notice below it. */
export class HeaderTitle extends Component {
  /** From the upper edge to its middle: alone, and over a notice. */
  alone = 43
  above = 23
  private raised = 0
  private move: Running | undefined

  /** Those that a view shows. */
  static within(view: Node): HeaderTitle[] {
    return [...open].filter(({ node }) => node.isValid && view.holds(node))
  }

  override onEnable(): void {
    open.add(this)
    this.show(this.raised)
  }

  override onDisable(): void {
    open.delete(this)
  }

  makeRoom(wanted: boolean): void {
    const { node, raised } = this
    if (!node?.isValid) return
    if (this.move) node.stopAction(this.move)
    const way = Number(wanted) - raised
    this.move = way
      ? node.runAction(over(SECONDS, () => (share) => this.show(raised + way * share)))
      : undefined
  }

  private show(raised: number): void {
    this.raised = raised
    this.getComponent(Widget)!.top = this.alone + (this.above - this.alone) * raised
    this.node.scale = 1 + (SMALL - 1) * raised
  }
}
