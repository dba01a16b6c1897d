import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { askToReload } from '../code_base/new_version'

const ALERT = 'common_alert6_pop'

let shown = false

/** What the login needs can't be reached: the player may load the page again. */
export function showNetworkAlert(): void {
  if (shown && zqx.ViewMgr.isUIExit(ALERT)) return
  shown = true
  zqx.Game.hideReconnect()
  askToReload((Config('err') && zqx.CodeBase.getErrTxt(37021)) || 'Network error,please refresh the page.')
}

/** It can be reached again. */
export function hideNetworkAlert(): void {
  if (shown) zqx.ViewMgr.closeUI(ALERT)
  shown = false
}
