import { guarded } from '#engine'
import { host as page } from '../config'
import { globals } from '../global'
import { zqx } from '../zqx'
import { roleData } from './code_base/role'
import { openNativePage } from './sdk_mgr/agreement'
import { entryPoints, hostCallbacks } from './sdk_mgr/entry_points'
import {
  awaitsAgreement,
  checkAgreementJson,
  checkNativeAgreementJson,
  login,
  logout,
  renewAgreement,
  switchAccount,
  xqvAgreement,
  xqvLogin,
} from './sdk_mgr/host_login'
import { callNativeMethod } from './sdk_mgr/native'
import { openUrl } from './sdk_mgr/open_url'
import { requestRecharge } from './sdk_mgr/pay'
import * as reports from './sdk_mgr/reports'
import { getPLANTFORM, getRoleInfo, getRoleInfoArr } from './sdk_mgr/role_record'
import * as share from './sdk_mgr/share'
import { checkBlockWord, checkComments } from './sdk_mgr/word_filter'

declare module '../zqx' {
  interface Managers {
    SdkMgr: typeof sdkMgr
  }
}

// The host may call before any manager is there.
Object.assign(page, entryPoints)

let _initSdk = false

/** Everything that passes between the client and the app or page around it. */
export const sdkMgr = {
  ...reports,
  ...share,
  callNativeMethod,
  openNativePage,
  openUrl,
  login,
  logout,
  switchAccount,
  renewAgreement,
  awaitsAgreement,
  requestRecharge,
  checkComments,
  checkBlockWord,
  getRoleInfo,
  getRoleInfoArr,
  getPLANTFORM,

  getRoleData: roleData,

  /** Of the last login, in server seconds. */
  loginTime: 0,
  updateLogin(): void {
    sdkMgr.loginTime = zqx.CodeBase.getServTime()
  },
  relogin: (): void => sdkMgr.updateLogin(),

  /** Once, when all managers are there. */
  init(): void {
    if (_initSdk) return
    _initSdk = true
    Object.assign(page, { checkAgreementJson, checkNativeAgreementJson, xqvAgreement, xqvLogin })
    guarded('The page could not begin', () => page.init?.(hostCallbacks))
    globals.IsShowLogin = globals.IsShowSdkLogin = false
    zqx.NewStore.addStateLister(share.loadResult, 'MsgLoadRsp')
    zqx.NewStore.addStateLister(share.careResult, 'MsgCareRsp')
    zqx.NewStore.addStateLister(share.shareResult, 'MsgShareRsp')
  },

  /** Whether the host lets a function button show. */
  isShowBtn: (_btnId: number) => true,
  showSwitchAccountBtn: () => true,

  getPlatformData: () => page.getPlatformData?.() ?? [''],

  playAdVideo(done: () => void): void {
    if (page.playAdVideo) page.playAdVideo(done)
    else done()
  },

  /** Marks a step of the login, by default with the seconds since the start. */
  wxReportPerformance(id: number, value: number = globals.TimeGames, extra?: unknown): void {
    guarded('The page could not measure', () => page.wxReportPerformance?.(id, value, extra))
  },
}
