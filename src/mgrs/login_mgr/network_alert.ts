import { Config } from '../../tables'
import { zqx } from '../../zqx'

let shown = false

/** The navigation service can't be reached: the player may load the page again. */
export function showNetworkAlert(): void {
  shown = true
  zqx.Game.hideReconnect()
  zqx.ViewMgr.showAlert({
    describe: Config('err') ? zqx.CodeBase.getErrTxt(37021) : 'Network error,please refresh the page.',
    oneButton: true,
    showCloseBtn: false,
    load: true,
    sureCallback: () => location.reload(),
  })
}

/** It can be reached again. */
export function hideNetworkAlert(): void {
  if (shown) zqx.ViewMgr.closeUI('common_alert6_pop')
  shown = false
}
