import { Component, type Node } from '#engine'

/** Shows a node when it is told to, and hides it again after a while. */
export class ClickShow extends Component {
  target: Node | undefined
  /** Seconds; with 0 the node stays. */
  delay = 0
  /** Counts on over a hiding by hand. */
  private shownFor = 0

  override onLoad(): void {
    this.clickHide()
  }

  setTarget(node: Node): void {
    this.target = node
  }
  setDelay(seconds: number): void {
    this.delay = Math.abs(seconds)
  }

  clickShow(): void {
    if (this.target) this.target.active = true
  }
  clickHide(): void {
    if (this.target) this.target.active = false
  }

  override update(dt: number): void {
    if (!this.delay || !this.target?.active) return
    this.shownFor += dt
    if (this.shownFor < Math.abs(this.delay)) return
    this.shownFor = 0
    this.clickHide()
  }
}
