import { fadeTo, type Node, type Action as Step } from '#engine'
import { Action } from './action'

export const FadeType = { TO: 0, IN: 1, OUT: 2 } as const

/** Fades in, out, or step by step; opacities run from 0 to 255. */
export class Fade extends Action {
  fadeType: number = FadeType.TO
  private steps: readonly { fade: number }[] = []
  origFade = 0

  /** Only for `TO`. */
  get fade(): readonly { fade: number }[] {
    return this.steps
  }
  set fade(list: readonly { fade: number }[]) {
    this.steps = list.map(this.heard)
  }

  setFadeType(type: number): void {
    this.fadeType = type
    this.setFade([])
  }
  setFade(list: readonly { fade: number }[]): void {
    this.fade = list
    this.run()
  }
  setOrigFade(opacity: number): void {
    if (opacity === this.origFade) return
    this.origFade = opacity
    if (this.target) this.toOrig(this.target)
  }

  protected override _setAction(target: Node): Step[] {
    this.toOrig(target)
    if (this.fadeType === FadeType.IN) return [fadeTo(this.time, 255)]
    if (this.fadeType === FadeType.OUT) return [fadeTo(this.time, 0)]
    return this.steps.map(({ fade }) => fadeTo(this.time, fade))
  }

  protected override toOrig(target: Node): void {
    if (this.isSetOrig) target.opacity = this.origFade
  }
}
