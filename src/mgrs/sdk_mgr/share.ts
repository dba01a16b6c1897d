import { host as page } from '../../config'
import { globals } from '../../global'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { refuse } from '../code_base/say'
import { callNativeMethod, isNative } from './native'
import { openUrl } from './open_url'

const roleId = () => ({ roleId: globals.RoleId ?? 0 })

/** Asks the host for it; without a host that can, the server is told at once. */
function askHost(native: string, ofPage: (() => void) | undefined, tellServer: () => void): void {
  if (isNative()) callNativeMethod({ funcName: native })
  else if (ofPage) ofPage.call(page)
  else tellServer()
}

/** The player has shared the game. */
export const xqvShareFinish = () => zqx.Net.request(Proto_MAP.System.MsgShareReq, roleId())

export const requestShareMenu = () => askHost('shareMenu', page.requestShareMenu, xqvShareFinish)

export const requestShortcut = () =>
  askHost('shortcut', page.requestShortcut, () => zqx.Net.request(Proto_MAP.System.MsgFollowReq, roleId()))

export const requestAttention = () =>
  askHost('attention', page.requestAttention, () => zqx.Net.request(Proto_MAP.System.MsgCareReq, roleId()))

/** Opens the download page of the app; the server rewards it. */
export function requestDownload(url?: string): void {
  if (url) openUrl(url)
  else refuse('没有下载链接')
  zqx.Net.request(Proto_MAP.System.MsgLoadReq, roleId())
}

// The server's answers: `result` tells that the reward was not taken before

interface Rewarded {
  result: boolean
}

export function shareResult({ result }: Rewarded): void {
  zqx.ViewMgr.showTips(result ? '分享成功' : '分享成功, 您已领取过奖励')
}

export const careResult = ({ result }: Rewarded) => tellReward('关注成功', result)
export const loadResult = ({ result }: Rewarded) => tellReward('微端下载成功', result)

function tellReward(done: string, result: boolean): void {
  zqx.ViewMgr.showAlert({
    describe: `${done}, ${result ? '请前往邮箱领取奖励' : '您已领取过奖励'}`,
  })
  if (result) zqx.Net.request(Proto_MAP.System.MsgGiveRwdStatusReq)
}
