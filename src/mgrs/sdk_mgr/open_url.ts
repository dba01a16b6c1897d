import { host as page } from '../../config'
import { zqx } from '../../zqx'
import { callNativeMethod, isNative } from './native'

/** Addresses that would run as script, or pass for a page of ours. */
const UNSAFE = ['javascript:', 'data:', 'vbscript:']

function isSafe(url: string): boolean {
  try {
    return !UNSAFE.includes(new URL(url, globalThis.location?.href).protocol)
  } catch {
    return false
  }
}

/** `isText` shows it inside the game where the host does not. */
export function openUrl(target?: string | { url?: string; isText?: boolean }): void {
  const { url, isText } = typeof target === 'object' ? target : { url: target, isText: false }
  if (!url) return
  if (!isSafe(url)) {
    console.error('openUrl: this kind of address is not opened', url.slice(0, 12))
    return
  }
  if (isNative()) callNativeMethod({ funcName: 'openUrl', param: url })
  else if (isText) zqx.ViewMgr.showUI('common_webview_pop', null, 99999, { url }, false, true)
  else if (page.openUrl) page.openUrl(url)
  else window.open(url, '_blank', 'noopener')
}
