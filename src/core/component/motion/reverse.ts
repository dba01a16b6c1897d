import { call, forever, type Node, type Action as Step, sequence, wait } from '#engine'
import { Action } from './action'

export const ReverseMode = { VERTICAL: 0, HORIZONTAL: 1 } as const

/** Flips its target every `delay` seconds, for ever. */
export class Reverse extends Action {
  reverseMode: number = ReverseMode.VERTICAL

  setReverseMode(mode: number): void {
    this.reverseMode = mode
  }

  override run(): void {
    this.stop()
    if (this.target?.isValid) this.play(forever(sequence(...this._setAction())), 0)
  }

  protected override _setAction(): Step[] {
    return [wait(this.delay), call((node) => this.flip(node))]
  }

  protected override toOrig(): void {}

  private flip(node: Node): void {
    if (this.reverseMode === ReverseMode.VERTICAL) node.scaleY *= -1
    else node.scaleX *= -1
  }
}
