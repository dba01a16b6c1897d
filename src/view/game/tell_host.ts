import { host as engineHost } from '#engine'
import { host } from '../../config'
import { zqx } from '../../zqx'

/** Tells the host how far the start has come. */
export function tellHost(event: 'jsLoadFinish' | 'viewLoadFinish'): void {
  if (engineHost().bridge) zqx.SdkMgr.callNativeMethod({ funcName: event })
  else host[event]?.()
}
