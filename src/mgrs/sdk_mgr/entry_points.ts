import { loop } from '#engine'
import { host as page } from '../../config'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import {
  xqvLoginFailed,
  xqvLoginFinish,
  xqvLoginSuccess,
  xqvLogout,
  xqvSwitchAccountSuccess,
} from './host_login'
import { type HostAlert, type HostAnswer, readAnswer } from './host_page'
import { callNativeMethod } from './native'
import { xqvPayFailed, xqvPaySuccess } from './pay'
import { xqvShareFinish } from './share'

function xqvShowAlert(alert: HostAnswer<HostAlert>): void {
  const { title, describe = '', sureName, cancelName, sureCall, cancelCall } = readAnswer(alert) ?? {}
  const call = (funcName?: string) => (funcName ? () => void callNativeMethod({ funcName }) : undefined)
  zqx.ViewMgr.showAlert({
    title,
    describe,
    oneButton: !cancelCall,
    sureText: sureName,
    cancelText: cancelName,
    bgBlockTouch: true,
    sureCallback: call(sureCall),
    cancelCallback: call(cancelCall),
  })
  zqx.ViewMgr.closeUI('sdk_login_pop')
}

function ResumeAudio(): void {
  if (page.wxResumeAudio) setTimeout(() => page.wxResumeAudio?.(), 1000)
}

const playMusic = () => zqx.SoundMgr?.resumeAllMusic()

const onPause = () => loop.pause()

function onResume(): void {
  globals.RechargeSuccess = true
  loop.resume()
  ResumeAudio()
  playMusic()
}

const nothing = () => {}

/** The global functions by which the host talks to the client. */
export const entryPoints = {
  ResumeAudio,
  xqvLoginFinish,
  xqvLoginFailed,
  xqvLoginSuccess,
  xqvLogout,
  xqvSwitchAccountFailed: nothing,
  xqvSwitchAccountSuccess,
  xqvPayFailed,
  xqvPaySuccess,
  xqvReportInfoFinish: nothing,
  xqvShareFinish,
  xqvPause: onPause,
  xqvResume: onResume,
  xqvStart: playMusic,
  xqvRestart: playMusic,
  xqvStop: nothing,
  xqvShowAlert,
  onPause,
  onResume,
  onStart: playMusic,
  onRestart: playMusic,
  onStop: nothing,
}

/** What a host page is given once, in place of the global names. */
export const hostCallbacks = {
  onLoginSuccess: xqvLoginSuccess,
  onLoginFailed: xqvLoginFailed,
  onLogout: xqvLogout,
  onSwitchAccountFailed: nothing,
  onSwitchAccountCancel: undefined,
  onSwitchAccountSuccess: xqvSwitchAccountSuccess,
  onPayFailed: xqvPayFailed,
  onPayCancel: undefined,
  onPaySuccess: xqvPaySuccess,
  onReportInfoFinish: nothing,
  onShareFinish: xqvShareFinish,
  onPause,
  onResume,
  onStart: playMusic,
  onRestart: playMusic,
}
