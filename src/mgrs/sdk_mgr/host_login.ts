import { storage } from '#engine'
import { host as page, settings } from '../../config'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import {
  type Agreement,
  agreementToAccept,
  fillFromNative,
  fillLoginScreen,
  type NativeAgreement,
  readAgreement,
} from './agreement'
import { type HostAnswer, type LoginAnswer, type LogoutAnswer, readAnswer } from './host_page'
import { callNativeMethod, isNative } from './native'
import { ReportDataType, reportDaDian } from './reports'

const ACCEPTED = 'agreement'
const AGREEMENT = 'login_agreement_sys'
const LOGIN_POP = 'sdk_login_pop'

/** An account is known. Until then each call takes the player one step further towards one. */
export function login(): boolean {
  if (zqx.Net._nowClose) return false
  const { account } = zqx.LoginMgr
  if (!account) {
    xqvAgreement()
    return false
  }
  globals.Account = account
  zqx.ViewMgr.closeUI(LOGIN_POP)
  return true
}

// The agreement comes before the login

export function xqvAgreement(): void {
  globals.IsAgreement ||= storage.get(ACCEPTED) === 'true'
  const settled = settings.CloseAgreement || globals.IsAgreement
  if (settled) xqvLogin()
  if (!globals.IsShowAgreement) {
    globals.IsShowAgreement = true
    if (isNative() && settings.OpenNativeAgreement) checkNativeAgreementJson()
    else askAgreement()
  } else if (!settled && globals.AgreementJson) agreeOrLogin()
}

/** Questions about the agreement without an answer yet. */
let questions = 0

export const awaitsAgreement = () => questions > 0

function askAgreement(told = checkAgreementJson, without = goWithout): void {
  questions += 1
  const channel = isNative() && callNativeMethod({ funcName: 'getSdkChannel', retType: 'string' })
  const param = {
    module: 'Notice',
    func: 'getplozanNotice',
    gid: settings.Gid || '0',
    id: String(channel || ''),
    v: zqx.CodeBase.getServTime(),
  }
  const language = globals.LanguageIndex
  const succ = (answer: Agreement | null) => {
    questions -= 1
    // The account that is known meanwhile may read another one.
    const goOn = () => told(readAgreement(answer))
    if (language !== globals.LanguageIndex) askAgreement(told, goOn)
    else goOn()
  }
  const fail = () => {
    questions -= 1
    without()
  }
  zqx.Http.getJson({ url: settings.HOST, param, succ, fail })
}

/** The player reads another language now. Without an answer the old text stays. */
export function renewAgreement(): void {
  if (!globals.AgreementJson || (isNative() && settings.OpenNativeAgreement)) return
  const replace = (answer: Agreement) => {
    globals.AgreementJson = undefined
    checkAgreementJson(answer)
  }
  askAgreement(replace, () => {})
}

export function checkAgreementJson(answer: Agreement): void {
  if (!globals.AgreementJson) fillLoginScreen(answer)
  globals.AgreementJson = answer
  if (!globals.IsAgreement) agreeOrLogin()
  zqx.Game.jsLogin?.setAgreementToggle(answer)
}

export function checkNativeAgreementJson(): void {
  if (globals.AgreementJson) return
  const text = callNativeMethod({ funcName: 'getFirstPageBtns', retType: 'string' })
  const read = readAnswer<NativeAgreement>(text as HostAnswer<NativeAgreement>)
  if (!read) return goWithout()
  const answer = readAgreement(read)
  globals.AgreementJson = answer
  fillFromNative(answer)
  if (agreementToAccept()) agreeOrLogin()
  else globals.IsAgreement = true
}

/** Nobody says what to accept; the next run asks again. */
function goWithout(): void {
  if (agreementToAccept()) return
  globals.IsAgreement = true
  xqvLogin()
}

/** Asks once; a player who has declined is asked again from the login pop-up. */
function agreeOrLogin(): void {
  const agreement = agreementToAccept()
  if (!agreement) return xqvLogin()
  if (zqx.ViewMgr.isUIExit(AGREEMENT) || zqx.ViewMgr.isUIExit(LOGIN_POP)) return
  const sureCall = () => {
    globals.IsAgreement = true
    storage.set(ACCEPTED, 'true')
    xqvLogin()
  }
  const cancelCall = () => showLoginPop(true)
  zqx.ViewMgr.showUI(AGREEMENT, null, 0, { ...agreement, type: 1, sureCall, cancelCall })
}

// The login

/** Starts the host's own login; where there is none, the page address, the saved login or the player names the account. */
export function xqvLogin(): void {
  if (globals.IsShowSdkLogin) return
  if (isNative() && callNativeMethod({ funcName: 'isOpenSdk', retType: 'bool' })) {
    globals.IsShowLogin = globals.IsShowSdkLogin = true
    if (settings.OpenLoginBtn) showLoginPop()
    callNativeMethod({ funcName: 'login' })
  } else if (page.login) {
    // Who reads that somebody else has signed in signs in anew after that.
    if (globals.IsOtherLogin) return
    globals.IsShowLogin = globals.IsShowSdkLogin = true
    if (!globals.MiniGame) showLoginPop()
    void askPage()
  } else if (settings.SdkPlatform !== 'Morvane') findAccount()
}

async function askPage(): Promise<void> {
  try {
    await page.login?.(xqvLoginSuccess)
  } catch (error) {
    console.error('the page could not log in', error)
    if (!zqx.LoginMgr.account) xqvLoginFailed()
  }
}

function findAccount(): void {
  const { LoginMgr } = zqx
  LoginMgr.getUrlAccount('uid')
  if (!LoginMgr.account && settings.SaveAccount) LoginMgr.account = LoginMgr.getSaveAccount()?.account
  if (LoginMgr.account) globals.Account = LoginMgr.account
  else if (!globals.IsShowLogin) {
    globals.IsShowLogin = true
    zqx.ViewMgr.showUI('login_account_pop')
  }
}

const loginPop = {
  retry() {
    globals.IsShowLogin = globals.IsShowSdkLogin = globals.IsShowAgreement = false
    xqvAgreement()
  },
  /** Only the player's press closes it. */
  stays: false,
}

/** The pop-up whose button begins again. One that is still loading takes the new wish. */
function showLoginPop(stays = false): void {
  loginPop.stays = stays
  zqx.ViewMgr.showUI(LOGIN_POP, null, 0, loginPop, true)
}

// What the host answers

export function xqvLoginSuccess(answer: HostAnswer<LoginAnswer>): void {
  const read = readAnswer(answer)
  if (read?.result) xqvLoginFinish(read)
  else xqvLoginFailed()
}

export function xqvLoginFinish(answer: HostAnswer<LoginAnswer>): void {
  const { platform, exparam, uid } = readAnswer(answer)?.data ?? {}
  if (!uid) return xqvLoginFailed()
  settings.ChannelId = platform ?? ''
  settings.PLANTFORM = exparam ?? settings.PLANTFORM
  zqx.LoginMgr.changeAccount(String(uid))
  globals.Account = String(uid)
  zqx.ViewMgr.closeUI(LOGIN_POP)
}

export function xqvLoginFailed(): void {
  showLoginPop(true)
}

export function xqvLogout(answer?: HostAnswer<LogoutAnswer>): void {
  zqx.Game.reconnect()
  const waits = Number(readAnswer(answer)?.login ?? 1) === 0
  globals.IsShowLogin = globals.IsShowSdkLogin = waits
  if (settings.OpenLoginBtn) showLoginPop(waits)
}

export function xqvSwitchAccountSuccess(answer: HostAnswer<LoginAnswer>): void {
  const read = readAnswer(answer)
  if (!read?.result) return
  if (!zqx.Game.ndLogin.active) zqx.Game.reconnect()
  xqvLoginFinish(read)
}

// What the player asks for

export function logout(): void {
  reportDaDian(ReportDataType.Logout)
  zqx.Game.reconnect()
  if (isNative()) callNativeMethod({ funcName: 'logout' })
  else page.logout?.()
}

export function switchAccount(): void {
  reportDaDian(ReportDataType.Logout)
  if (isNative()) {
    callNativeMethod({ funcName: 'switchAccount' })
    return
  }
  zqx.Game.reconnect()
  page.logout?.()
}
