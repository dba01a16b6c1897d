import { lang } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { reloadPage } from '../code_base/new_version'
import { spoken } from '../code_base/say'

const ALERT = 'common_alert6_pop'

let shown = false

/** What the login needs can't be reached: the player may load the page again. */
export function showNetworkAlert(): void {
  if (shown && zqx.ViewMgr.isUIExit(ALERT)) return
  shown = true
  zqx.Game.hideReconnect()
  zqx.ViewMgr.showAlert({
    // The texts may be what is missing.
    title: lang.TipsTitle || spoken(['提示', 'Notice', '알림']),
    describe: (Config('err') && zqx.CodeBase.getErrTxt(37021)) || 'Network error,please refresh the page.',
    oneButton: true,
    showCloseBtn: false,
    bgBlockTouch: true,
    load: true,
    sureCallback: reloadPage,
  })
}

/** It can be reached again. */
export function hideNetworkAlert(): void {
  if (shown) zqx.ViewMgr.closeUI(ALERT)
  shown = false
}
