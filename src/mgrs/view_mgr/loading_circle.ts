import { timers } from '#engine'
import { globals } from '../../global'
import type { view_base } from '../../view/view_base'
import { zqx } from '../../zqx'
import { OVER_LOADING } from './alerts'

const CIRCLE = 'login_reconnect_pop'

/** Most layouts are there sooner; until then only the touch mask is up. */
const PATIENCE = 0.1

/** The reconnect pop-up, which is also the loading circle. */
interface Circle extends view_base {
  /** Closes it unless it tells of a lost connection. */
  closeLoadCricle(): void
  setData(message: ConnectionMessage): void
}

/** What the player is told of a lost connection: 1 wait, 2 it is given up, 3 another device has it. */
export interface ConnectionMessage {
  type: 1 | 2 | 3
  /** In place of the usual message. */
  str?: string | undefined
}

/** Covers the screen while layouts load; counts who is loading. */
export class LoadingCircle {
  private _loadingCount = 0
  /** The touch mask is up until the circle is there. */
  private masked = false
  /** For the pop-up that is still loading. */
  private message: ConnectionMessage | undefined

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
    else if (!this.message) zqx.ViewMgr.closeUI(CIRCLE)
    this.unmask()
  }

  /** Gives the touch mask back. */
  unmask(): void {
    if (this.masked) zqx.ViewMgr.hideMaskBtn(CIRCLE)
    this.masked = false
  }

  /** The pop-up has something to tell; whoever still loads must not close it. */
  tell(message: ConnectionMessage): void {
    this.unmask()
    this.message = message
    zqx.ViewMgr.showUI(CIRCLE, this.arrived, OVER_LOADING, message)
  }

  private readonly open = (): void => {
    if (!zqx.ViewMgr.isUIExit(CIRCLE)) this.message = undefined
    zqx.ViewMgr.showUI(CIRCLE, this.arrived, 0, { loadCricle: true })
  }

  private readonly arrived = (view: view_base): void => {
    this.unmask()
    if (!this.message) return
    zqx.ViewMgr.isUIExit(CIRCLE)!.zIndex = OVER_LOADING
    ;(view as Circle).setData(this.message)
    this.message = undefined
  }
}
