import { globals } from '../../global'
import type { Layers } from './layers'

/** Counts who keeps touches away for a moment; while somebody does, the mask is up. */
export class TouchMask {
  private _showMaskCount = 0
  private readonly _maskViews = new Map<string, number>()

  constructor(private readonly layers: Layers) {}

  show(name?: string): void {
    this._showMaskCount += 1
    globals.SHOWMASK = true
    if (name) this.count(name, 1)
    this.layers.get('maskPreNode').active = true
  }

  hide(name?: string): void {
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
    this._maskViews.clear()
    this.layers.get('maskPreNode').active = false
  }

  private count(name: string, change: number): void {
    this._maskViews.set(name, (this._maskViews.get(name) ?? 0) + change)
  }
}
