import { host as engineHost, type Node, type Sprite } from '#engine'
import { host, settings } from '../../config'
import { globals } from '../../global'
import { type HostAnswer, readAnswer } from '../../mgrs/sdk_mgr/host_page'
import { zqx } from '../../zqx'
import { tellHost } from './tell_host'

/** What the platform may change about the start. */
interface PlatformConfig {
  xqv_logo?: number
  xqv_bg?: number
  xqv_load?: number
  /** Seconds that the health notice stays. */
  xqv_cm?: number
  wordreplace?: boolean
}

interface PlatformAnswer {
  data?: PlatformConfig & { data?: PlatformConfig }
}

interface StartScene {
  ndShowLimitTxt: Node
  spBeginBg: Sprite
  scheduleOnce(callback: () => void, seconds: number): void
}

/** Asks the host or the navigation service how the platform wants the start, then shows the health notice. */
export function askPlatform(scene: StartScene): void {
  const apply = (config?: unknown) => _checkConfig(scene, config)
  if (engineHost().bridge) {
    host.NativeCfgCall = (config) => {
      host.NativeCfgCall = undefined
      apply(config)
    }
    zqx.SdkMgr.callNativeMethod({ funcName: 'asynConfig', param: 'NativeCfgCall' })
  } else if (settings.LOCAL_DEBUG) apply()
  else zqx.LoginMgr.requestConfig(apply)
}

function _checkConfig(scene: StartScene, config: unknown): void {
  const { data } = readAnswer(config as HostAnswer<PlatformAnswer>) ?? {}
  const wishes = data?.data ?? data ?? {}
  settings.PlatImgType = wishes.xqv_logo || settings.PlatImgType
  settings.PlatBgImgType = wishes.xqv_bg || settings.PlatBgImgType
  settings.LoadingBgType = wishes.xqv_load || settings.LoadingBgType
  settings.showFangChenMi = Number(wishes.xqv_cm) || settings.showFangChenMi
  settings.CloseWordReplace = wishes.wordreplace || settings.CloseWordReplace
  tellHost('viewLoadFinish')
  showNotice(scene)
  if (settings.showBeginBg) showBeginBg(scene, settings.showBeginBg)
}

function showNotice(scene: StartScene): void {
  const { ndShowLimitTxt } = scene
  const seconds = settings.showFangChenMi
  ndShowLimitTxt.active = seconds > 0
  globals.GameInit = seconds <= 0
  if (seconds <= 0) return
  scene.scheduleOnce(() => {
    globals.GameInit = true
    ndShowLimitTxt.active = false
  }, seconds)
}

/** Covers the scene while the login pictures load. */
function showBeginBg(scene: StartScene, variant: number): void {
  const { spBeginBg } = scene
  spBeginBg.node.active = true
  const picture = `art/loginLogo/loading${variant}`
  zqx.ResMgr.getSpriteFrameFromNet(picture, (_error, frame) => {
    spBeginBg.spriteFrame = frame
  })
  scene.scheduleOnce(() => {
    spBeginBg.node.active = false
    zqx.ResMgr.releaseWebRes(`${picture}.png`)
  }, 1)
}
