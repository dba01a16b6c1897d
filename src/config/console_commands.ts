/*
 * Gives a developer short calls that send requests, open views and play animations through the
 * managers on `zqx`. With LOCAL_DEBUG set, config.ts imports the object and assigns its functions
 * to the global object, so the console reaches them by bare name. Protocol and tables are looked
 * up at each call, not at import.
 */
import { layoutNamed } from '../layouts/names'
import type { OpenData } from '../mgrs/code_base/navigation'
import { type MapEntry, Proto_MAP } from '../protocol'
import { Config } from '../tables'
import { zqx } from '../zqx'

/** Commands for the developer's console; each does nothing without its first argument. */
export const consoleCommands = {
  gm(command?: string) {
    if (command && Proto_MAP) zqx.Net.request(Proto_MAP.System.MsgGmReq, { gmcmd: command })
  },
  showui(wayId?: number, data?: OpenData) {
    if (wayId) zqx.CodeBase.openDesignatedUI(wayId, data)
  },
  showuibyname(viewName?: string, data?: object) {
    if (viewName) zqx.ViewMgr.showUI(layoutNamed(viewName), null, 0, data)
  },
  anime(animationId?: number, speed?: number) {
    if (animationId) zqx.ViewMgr.showAnime(animationId, 1, speed)
  },
  gotoway(accessId?: number) {
    if (accessId) zqx.CodeBase.goToTheWay(accessId)
  },
  net(packageName?: string, message = '', payload?: object) {
    const messages = Proto_MAP as unknown as Record<string, Record<string, MapEntry> | undefined> | undefined
    // An unknown package or message ends in undefined here, as does a protocol that is not there
    // yet, and nothing is sent.
    const entry = messages?.[packageName ?? '']?.[message]
    if (entry) zqx.Net.request(entry, payload)
  },
  testguidestep(stepId?: number) {
    if (stepId)
      zqx.ViewMgr.showUI('guide_sys', null, 0, { stepcfg: Config('guidestep')?.[stepId], test: true })
  },
  showcolor() {
    zqx.ViewMgr.showUI('gm_sys', null, 0, { isText: true })
  },
}
