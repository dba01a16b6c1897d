import { host as page } from '../../config'
import { globals } from '../../global'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { refuse, spoken, type Translated, tell } from '../code_base/say'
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
  else refuse(['没有下载链接', 'There’s no download link', '다운로드 링크가 없습니다'])
  zqx.Net.request(Proto_MAP.System.MsgLoadReq, roleId())
}

// The server's answers: `result` tells that the reward was not taken before

interface Rewarded {
  result: boolean
}

const SHARED = ['分享成功', 'Shared', '공유 완료'] as const
const FOLLOWED = ['关注成功', 'Thanks for following', '팔로우 완료'] as const
const DOWNLOADED = ['微端下载成功', 'The app is downloaded', '앱 다운로드 완료'] as const
const IN_THE_MAIL = [
  '请前往邮箱领取奖励',
  'your reward is in the mail',
  '우편함에서 보상을 받으세요',
] as const
const TAKEN = ['您已领取过奖励', 'you’ve had the reward already', '이미 보상을 받았습니다'] as const

const both = (done: Translated, reward: Translated) => `${spoken(done)}, ${spoken(reward)}`

export const shareResult = ({ result }: Rewarded) => tell(result ? SHARED : both(SHARED, TAKEN))
export const careResult = ({ result }: Rewarded) => tellReward(FOLLOWED, result)
export const loadResult = ({ result }: Rewarded) => tellReward(DOWNLOADED, result)

function tellReward(done: Translated, result: boolean): void {
  zqx.ViewMgr.showAlert({ describe: both(done, result ? IN_THE_MAIL : TAKEN) })
  if (result) zqx.Net.request(Proto_MAP.System.MsgGiveRwdStatusReq)
}
