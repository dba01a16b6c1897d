import { globals } from '../../global'
import type { Layers } from './layers'

/** Counts who keeps touches away for a moment; while somebody does, the mask is up. */
export class TouchMask {
  private _showMaskCount = 0
  private readonly _maskViews = new Map<string, number>()
  /** Holds that ended by force, and that their owners have yet to give back. */
  private readonly ended = new Map<string, number>()

  constructor(private readonly layers: Layers) {}

  show(name?: string): void {
    this._showMaskCount += 1
    globals.SHOWMASK = true
    if (name) this.count(name, 1)
    this.layers.get('maskPreNode').active = true
  }

  hide(name?: string): void {
    if (name && this.hasEnded(name)) return
    this._showMaskCount -= 1
    if (name) this.count(name, -1)
    if (this._showMaskCount <= 0) this.forceHide()
    if (name && (this._maskViews.get(name) ?? 0) < 0) console.error('多减了', name)
  }

  get isUp(): boolean {
    return this.layers.get('maskPreNode').active
  }

  forceHide(): void {
    this._showMaskCount = 0
    globals.SHOWMASK = false
    for (const [name, count] of this._maskViews)
      if (count > 0) this.ended.set(name, (this.ended.get(name) ?? 0) + count)
    this._maskViews.clear()
    this.layers.get('maskPreNode').active = false
  }

  /** Or it would end the hold of somebody else. */
  private hasEnded(name: string): boolean {
    const left = this.ended.get(name)
    if (!left || this._maskViews.get(name)) return false
    this.ended.set(name, left - 1)
    return true
  }

  private count(name: string, change: number): void {
    this._maskViews.set(name, (this._maskViews.get(name) ?? 0) + change)
  }
}
