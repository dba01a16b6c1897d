import { guarded } from '#engine'
import { host as page, settings } from '../../config'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import { roleData } from '../code_base/role'
import { callNativeMethod, isNative } from './native'
import { getPLANTFORM, getRoleInfo, getRoleInfoArr, type RoleInfo } from './role_record'

/** What the hosts' own statistics call the moments of a player's life. */
export const ReportDataType = {
  Server: 1,
  Create: 2,
  Login: 3,
  Level: 4,
  Logout: 5,
  Recharge: 6,
  Loader: 7,
  Register: 8,
  Secret: 9,
  Corps: 10,
  Signin: 11,
  FinishSel: 12,
  OpenCopy: 13,
  OpenAcam: 14,
  OpenComp: 15,
  OpenFigh: 16,
  OpenCamp: 17,
  OpenArmy: 18,
  OpenArea: 19,
  OpenGuoG: 20,
  OpenPlay: 21,
  OpenJueD: 22,
  OpeWorld: 23,
  OpenAlli: 24,
  GuideFig: 25,
  GuideUpL: 26,
  ClickGet: 27,
  FinGet: 28,
  FirEquip: 29,
  SeverPage: 30,
  SeverClickStart: 31,
  LoadingStart2: 32,
  LoadingEnd2: 33,
  GuidePlotPage: 34,
  GuidePlotSkip: 35,
  CharacterConfirm: 36,
  LoadingStart3: 37,
  LoadingEnd3: 38,
  CompleteRegister: 39,
  GuideClickBattle: 40,
  GuideClickPromotion: 41,
} as const

const Kind = ReportDataType

export function reportRoleInfo(role: RoleInfo, kind: number): void {
  const record = getRoleInfoArr(role, kind)
  if (isNative()) callNativeMethod({ funcName: 'report', param: record })
  else guarded('The page could not report', () => page.report?.(record, () => {}))
}

export const reportDaDian = (kind: number) => reportRoleInfo(getRoleInfo(), kind)

// One for each moment

export const reportLoader = () => reportDaDian(Kind.Loader)
export const reportRegister = () => reportDaDian(Kind.Register)
export const reportSecret = () => reportDaDian(Kind.Secret)
export const reportCorps = () => reportDaDian(Kind.Corps)
export const reportSignin = () => reportDaDian(Kind.Signin)
export const reportFuncOpen = (kind: number) => reportDaDian(kind)
export const reportFinishSelGuide = () => reportDaDian(Kind.FinishSel)
export const reportClickGetCard = () => reportDaDian(Kind.ClickGet)
export const reportFirGetFinish = () => reportDaDian(Kind.FinGet)
export const reportFirEquipFinish = () => reportDaDian(Kind.FirEquip)
export const reportSeverPage = () => reportDaDian(Kind.SeverPage)
export const reportSeverClickStart = () => reportDaDian(Kind.SeverClickStart)
export const reportLoadingStart2 = () => reportDaDian(Kind.LoadingStart2)
export const reportLoadingEnd2 = () => reportDaDian(Kind.LoadingEnd2)
export const reportGuidePlotPage = () => reportDaDian(Kind.GuidePlotPage)
export const reportGuidePlotSkip = () => reportDaDian(Kind.GuidePlotSkip)
export const reportSkipPlot = reportGuidePlotSkip
export const reportCharacterConfirm = () => reportDaDian(Kind.CharacterConfirm)
export const reportLoadingStart3 = () => reportDaDian(Kind.LoadingStart3)
export const reportLoadingEnd3 = () => reportDaDian(Kind.LoadingEnd3)
export const reportCompleteRegister = () => reportDaDian(Kind.CompleteRegister)
export const reportGuideClickBattle = () => reportDaDian(Kind.GuideClickBattle)
export const reportGuideClickPromotion = () => reportDaDian(Kind.GuideClickPromotion)
export const reportLoginData = () => reportDaDian(Kind.Login)

export function reportGuideFight(): void {
  reportDaDian(Kind.GuideFig)
  reportGuideClickBattle()
}

export function reportGuideUpLv(): void {
  reportDaDian(Kind.GuideUpL)
  reportGuideClickPromotion()
}

// The role's own moments

const seconds = () => String(zqx.CodeBase.getServTime())

/** The first role data after a login. */
export function reportRoleData(): void {
  if (globals.IsNewRole) {
    reportNewRoleData()
    reportCharacterConfirm()
    reportLoadingStart3()
  }
  reportLoginData()
}

export const reportNewRoleData = () => reportRoleInfo({ ...getRoleInfo(), roleCTime: seconds() }, Kind.Create)

/** The level last told, for the whole run. */
let parLevel: string | undefined

export function reportRoleLevelUp(): void {
  const role = getRoleInfo()
  if (parLevel === role.roleLevel) return
  parLevel = role.roleLevel
  reportRoleInfo({ ...role, roleLevelMTime: seconds() }, Kind.Level)
  if (parLevel === '2') reportGuideUpLv()
}

const LAST_LOGIN = 'repLogin'

/** Reports the login once a day. */
export function _showLogin(): void {
  const { getStorageInfo, setStorageInfo, getCurTime, getDaysDiffAtTimeStamp } = zqx.CodeBase
  const last = getStorageInfo<number>(LAST_LOGIN)
  if (last && getDaysDiffAtTimeStamp(last, getCurTime()) === 0) return
  setStorageInfo(LAST_LOGIN, getCurTime())
  reportLoginData()
}

/** Tells the navigation service which button was pressed. */
export function dataStatistics(buttonId: number): void {
  if (!(buttonId > 0)) return
  const { roleId, lv, viplv, gold, coin, integral } = roleData()
  const param = {
    module: 'Log',
    func: 'Rec',
    type: 'ButtonAction',
    accid: zqx.LoginMgr.account,
    button: buttonId,
    time: zqx.CodeBase.getServTime(),
    plat: getPLANTFORM(),
    servid: globals.ServerId,
    roleid: roleId,
    maxlv: lv,
    vip: viplv,
    gold,
    coin,
    integral,
  }
  zqx.Http.getText({ url: settings.HOST, param })
}
