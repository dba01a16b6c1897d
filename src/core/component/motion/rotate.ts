import { type Node, rotateBy, rotateTo, type Action as Step } from '#engine'
import { Action } from './action'

export const RotateType = { TO: 0, BY: 1 } as const

/** Turns step by step, in degrees clockwise. */
export class Rotate extends Action {
  rotateMode: number = RotateType.TO
  private steps: readonly { rotate: number }[] = []
  origRotate = 0

  get rotate(): readonly { rotate: number }[] {
    return this.steps
  }
  set rotate(list: readonly { rotate: number }[]) {
    this.steps = list.map(this.heard)
  }

  override setTarget(node: Node): void {
    super.setTarget(node)
    this.origRotate = node.rotation
  }
  setRotateType(type: number): void {
    this.rotateMode = type
    this.run()
  }
  setRotate(list: readonly { rotate: number }[]): void {
    this.rotate = list
    this.run()
  }
  setOrigRotate(degrees: number): void {
    this.origRotate = degrees
    this.run()
  }

  override stop(): void {
    super.stop()
    if (this.target) this.toOrig(this.target)
  }

  protected override _setAction(): Step[] {
    const turn = this.rotateMode === RotateType.BY ? rotateBy : rotateTo
    return this.steps.map(({ rotate }) => turn(this.time, rotate))
  }

  protected override toOrig(target: Node): void {
    target.rotation = this.origRotate
  }
}
