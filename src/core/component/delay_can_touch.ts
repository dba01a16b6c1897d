import { Component, Node, TouchTarget } from '#engine'

/** Keeps all touches away for some frames. */
export class DelayCanTouch extends Component {
  private mask: Node | undefined
  private framesLeft = 0

  delayTouch(on: boolean, frames: number): void {
    if (!on || frames <= 0) return
    this.framesLeft = frames
    this.schedule(this.countDown, 0)
    if (this.mask) return
    this.mask = new Node('touch_mask')
    this.mask.size = this.node.size
    this.mask.addComponent(TouchTarget)
    this.node.addChild(this.mask, 9999)
  }

  canTouch(): void {
    this.unschedule(this.countDown)
    this.mask?.destroy()
    this.mask = undefined
  }

  private readonly countDown = (): void => {
    this.framesLeft -= 1
    if (this.framesLeft <= 0) this.canTouch()
  }
}
