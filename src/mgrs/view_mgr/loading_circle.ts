import { timers } from '#engine'
import { globals } from '../../global'
import type { view_base } from '../../view/view_base'
import { zqx } from '../../zqx'

const CIRCLE = 'login_reconnect_pop'

/** Most layouts are there sooner; until then only the touch mask is up. */
const PATIENCE = 0.1

/** The reconnect pop-up, which is also the loading circle. */
interface Circle extends view_base {
  /** Closes it unless it tells of a lost connection. */
  closeLoadCricle(): void
}

/** Covers the screen while layouts load; counts who is loading. */
export class LoadingCircle {
  private _loadingCount = 0
  /** The touch mask is up until the circle is there. */
  private masked = false

  show(name?: string): void {
    if (name === CIRCLE) return
    this._loadingCount += 1
    if (globals.SHOWLOADCIRCLE) return
    globals.SHOWLOADCIRCLE = true
    if (zqx.ViewMgr.isUIExit(CIRCLE)) return
    this.masked = true
    zqx.ViewMgr.showMaskBtn(CIRCLE)
    timers.once(this, this.open, PATIENCE)
  }

  hide(name?: string): void {
    if (name === CIRCLE) return
    this._loadingCount = Math.max(this._loadingCount - 1, 0)
    if (this._loadingCount > 0) return
    globals.SHOWLOADCIRCLE = false
    timers.stop(this, this.open)
    const circle = zqx.ViewMgr.getUIByName(CIRCLE)?.getComponent(CIRCLE) as Circle | null | undefined
    if (circle) circle.closeLoadCricle()
    else if (this.masked) zqx.ViewMgr.closeUI(CIRCLE)
    this.unmask()
  }

  /** Gives the touch mask back. */
  unmask(): void {
    if (this.masked) zqx.ViewMgr.hideMaskBtn(CIRCLE)
    this.masked = false
  }

  private readonly open = (): void => {
    zqx.ViewMgr.showUI(CIRCLE, () => this.unmask(), 0, { loadCricle: true })
  }
}
