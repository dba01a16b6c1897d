import type { Component } from '#engine'
import { settings } from '../../config'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

const PAUSE = 2

/** Goes on once the texts of table `err` are there; the other tables come only with the game. */
export function whenTextsAreThere(view: Component, ready: () => void): void {
  if (Config('err')) ready()
  else load(view, ready)
}

/** As often as it takes; meanwhile the player knows that nothing comes. */
function load(view: Component, ready: () => void, again = false): void {
  const archive = settings.LOCAL_DEBUG ? 'config1.zip' : 'comb.tif'
  zqx.ResMgr.initConfigData((loaded) => {
    if (!view.isValid) return
    if (loaded) {
      if (again) zqx.LoginMgr.hideNetworkAlert()
      return ready()
    }
    zqx.LoginMgr.showNetworkAlert()
    view.scheduleOnce(() => load(view, ready, true), PAUSE)
  }, archive)
}
