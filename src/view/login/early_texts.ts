import type { Component } from '#engine'
import { settings } from '../../config'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

const PAUSE = 2

/** Goes on once the texts of table `err` are there; the other tables come only with the game. */
export function whenTextsAreThere(view: Component, ready: () => void): void {
  if (Config('err')) return ready()
  const archive = settings.LOCAL_DEBUG ? 'config1.zip' : 'comb.tif'
  zqx.ResMgr.initConfigData((loaded) => {
    if (!view.isValid) return
    if (loaded) ready()
    else view.scheduleOnce(() => whenTextsAreThere(view, ready), PAUSE)
  }, archive)
}
