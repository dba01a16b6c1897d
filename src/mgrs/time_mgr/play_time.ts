import { globals, lang } from '../../global'
import { zqx } from '../../zqx'

/** Watches how long, and at which hours, a minor may play. */
export class PlayTime {
  pass(dt: number): void {
    const limit = globals.GameLimit
    if (!limit || !globals.RoleId) return
    if (zqx.CodeBase.hasDailyLimit()) {
      limit.GameTime = Math.max(limit.GameTime - dt, 0)
      if (limit.GameTime === 0) {
        if (onMainScreen()) endGame(zqx.CodeBase.getRealNameTimeUp())
        return
      }
    }
    if (onMainScreen()) this._checkGameTimeLimit()
  }

  _checkGameTimeLimit(): boolean {
    const hours = globals.GameLimit?.TimeLimit
    if (!hours) return true
    const now = zqx.CodeBase.getPreSeconds()
    const isOutside = now <= hours.start || now >= hours.ended
    if (!isOutside) return true
    endGame(`${lang.RealNameTips[23]}`)
    return false
  }
}

const onMainScreen = () => zqx.ViewMgr.topUI()?.name === 'main_sys'

function endGame(str: string): void {
  const surecall = () => zqx.Game.reconnect()
  zqx.ViewMgr.showRealNamePop({ ...zqx.CodeBase.getRealNameTipsData(), str, surecall })
}
