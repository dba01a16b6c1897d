import { type Node, type Action as Step, scaleBy, scaleTo } from '#engine'
import { Action } from './action'

export const ScaleMode = { NONE: 0, VERTICAL: 1, HORIZONTAL: 2 } as const
export const ScaleType = { TO: 0, BY: 1 } as const

/** Grows and shrinks step by step, both ways or only one. */
export class Scale extends Action {
  scaleMode: number = ScaleMode.NONE
  scaleType: number = ScaleType.TO
  private steps: readonly { scale: number }[] = []
  /** Along the axis that moves. */
  origScale: number | undefined

  get scale(): readonly { scale: number }[] {
    return this.steps
  }
  set scale(list: readonly { scale: number }[]) {
    this.steps = list.map(this.heard)
  }

  override setTarget(node: Node): void {
    super.setTarget(node)
    this.readScale(node)
  }
  setScaleMode(mode: number): void {
    this.scaleMode = mode
    if (this.target) this.readScale(this.target)
    this.run()
  }
  setScaleType(type: number): void {
    this.scaleType = type
    this.run()
  }
  setScale(list: readonly { scale: number }[]): void {
    this.scale = list
    this.run()
  }
  setOrigScale(scale: number): void {
    if (scale === this.origScale) return
    this.origScale = scale
    if (this.target) this.toOrig(this.target)
  }

  protected override _setAction(target: Node): Step[] {
    if (this.origScale === undefined) this.readScale(target)
    const change = this.scaleType === ScaleType.BY ? scaleBy : scaleTo
    return this.steps.map(({ scale }) => {
      const x = this.scaleMode === ScaleMode.VERTICAL ? 1 : scale
      const y = this.scaleMode === ScaleMode.HORIZONTAL ? 1 : scale
      return change(this.time, x, y)
    })
  }

  protected override toOrig(target: Node): void {
    if (!this.isSetOrig || this.origScale === undefined) return
    if (this.scaleMode !== ScaleMode.VERTICAL) target.scaleX = this.origScale
    if (this.scaleMode !== ScaleMode.HORIZONTAL) target.scaleY = this.origScale
  }

  private readScale({ scaleX, scaleY }: Node): void {
    this.origScale = this.scaleMode === ScaleMode.VERTICAL ? scaleY : scaleX
  }
}
