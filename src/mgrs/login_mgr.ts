import { timers } from '#engine'
import { host as page, settings } from '../config'
import { globals, lang } from '../global'
import { ChatDatas } from '../newReducers/chat_datas'
import { errorText } from '../newReducers/System'
import { Proto_MAP, ProtoTool, type System } from '../protocol'
import { zqx } from '../zqx'
import { loadScript, PageIsOld } from './code_base/new_version'
import { AccountLogin } from './login_mgr/account_login'
import { requestAllData } from './login_mgr/initial_batch'
import { platformCode } from './login_mgr/navigation'
import { Relogin } from './login_mgr/relogin'
import { savedLogin } from './login_mgr/saved_login'
import { whyNot } from './login_mgr/servers'

declare module '../zqx' {
  interface Managers {
    LoginMgr: LoginMgr
  }
}

/** The world chat among the chat lists. */
const WORLD = 2

/** Steps of the login in the host's own measurements. */
const Mark = { connect: 1001, request: 1002, answer: 1003, created: 1004, loading: 1009 }

/** Takes the player from an account into one game server, and keeps him there. */
export class LoginMgr extends AccountLogin {
  /** False keeps the account over a full reset, where accounts are saved. */
  clearAccount = true
  readonly requestAllData = requestAllData

  private readonly relogin = new Relogin(this)
  /** Enter was pressed, and the server has not accepted the login yet. */
  entering = false

  init(): void {
    zqx.NewStore.addStateLister(this._loginRsp, 'MsgLoginRsp')
    zqx.NewStore.addStateLister(this._createRoleRsp, 'MsgCreateRoleRsp')
    zqx.NewStore.addStateLister(this.refused, 'MsgError')
  }

  // Enter

  /** True when it connects; otherwise the player has been told why not. */
  enterGame(): boolean {
    if (zqx.Net._nowClose || !this.account) return false
    zqx.SdkMgr.reportSeverClickStart()
    zqx.SdkMgr.reportLoadingStart2()
    if (!this.selectServer || this.isRefused()) return false
    globals.Loading = true
    globals.firstloading = true
    this.entering = true
    timers.once(this, this.enterFailed, this.relogin.connectDelay)
    this.loginOpenSocket()
    return true
  }

  private isRefused(): boolean {
    const { getErrTxt } = zqx.CodeBase
    const reason = whyNot(this.selectServer!, {
      white: this._isWhite === 1,
      home: this._enterList,
      notLimited: !!settings.NotLimitEnter,
    })
    if (reason === 'scheduled') this.showOpenSeverTips()
    else if (reason === 'maintenance') showNotice(getErrTxt(37013), lang.WeiHu)
    else if (reason === 'full') zqx.ViewMgr.showTips(getErrTxt(37055))
    else return false
    // By the next tap it may be open.
    this.renewServers()
    return true
  }

  /** Tells when the chosen server opens. */
  showOpenSeverTips(): void {
    if (!this.selectServer) return
    const { name, state } = this.selectServer
    const { Mo, D, H, Mi } = zqx.CodeBase.getDateByTimeStamp(state)
    const { WillStart, MONTH1, DAY1, OpenService, TxtWenXinTips } = lang
    showNotice(TxtWenXinTips, `${name}${WillStart} ${Mo}${MONTH1}${D}${DAY1} ${H}:${Mi} ${OpenService}`)
  }

  private readonly enterFailed = (): void => {
    if (!this.entering) return
    this.leaveEnter()
    zqx.ViewMgr.showTips(zqx.CodeBase.getErrTxt(37020))
  }

  /** The token may be too old. */
  private readonly refused = (error: System.MsgError): void => {
    if (!this.entering) return this.relogin.refused(errorText(error))
    this.leaveEnter()
    this.requestToken()
    showNotice(lang.TxtWenXinTips, errorText(error))
  }

  /** Back to the choice of a server. */
  private leaveEnter(): void {
    this.entering = false
    timers.stop(this, this.enterFailed)
    this.relogin.closeReloginCheck()
    globals.FirstLogin = true
    globals.Loading = false
    zqx.ViewMgr.closeUI('loading_login_sys')
    zqx.Net.close()
    zqx.Game.jsLogin?.backToSelect()
  }

  // The socket

  loginOpenSocket(): void {
    if (!this.selectServer) return
    const { url } = this.selectServer
    console.log('创建连接: ', url)
    loadScript(ProtoTool.loadCodecs).catch((error) => {
      console.error('The codecs could not be loaded', error)
      if (!ProtoTool.codecs && !(error instanceof PageIsOld)) this.showNetworkAlert()
    })
    zqx.SdkMgr.wxReportPerformance(Mark.connect)
    zqx.Net.connect({
      url,
      succ: this.socketOpened,
      fail: this._loginOpenSocketFail,
      message: () => this.relogin._loginOpenSocketMessage(),
    })
  }

  private readonly socketOpened = (): void => {
    if (!this.account) {
      console.log('没有账号')
      return
    }
    this.requestLoginGame()
    this.relogin.openReloginCheck()
  }

  private readonly _loginOpenSocketFail = (): void => {
    console.log('链接服务器失败: ', this.selectServer?.url)
    // The loading view opens after `enterGame`, which may still be running.
    if (this.entering) timers.once(this, this.enterFailed)
    else this.relogin.failed()
  }

  /** Waits for the token, the message-id map and the codecs. */
  readonly requestLoginGame = (): void => {
    if (!this.selectServer) return
    if (!this.token || !Proto_MAP || !ProtoTool.codecs) return timers.once(this, this.requestLoginGame, 0.1)
    console.log('请求登录')
    zqx.SdkMgr.wxReportPerformance(Mark.request)
    zqx.Net.request(Proto_MAP.Login.MsgLoginReq, {
      platform: platformCode(),
      serverId: this.selectServer.id,
      accountId: String(this.account),
      token: this.token,
      platdata: zqx.SdkMgr.getPlatformData(),
      subplat: String(settings.ChannelId ?? ''),
    })
  }

  // What the relogin check needs

  get canConnect(): boolean {
    return !!this.token && !!this.selectServer
  }
  /** In the game the message about the lost connection stays, and the client tries again. */
  protected override authFailed(): void {
    if (globals.FirstLogin) super.authFailed()
    else this.relogin.tokenFailed()
  }

  // The answers

  private readonly _loginRsp = ({ roleId }: { roleId: number }): void => {
    console.log('收到角色id', roleId)
    zqx.SdkMgr.wxReportPerformance(Mark.answer)
    globals.RoleId = roleId
    this.rememberAccount()
    this.relogin.accepted()
    for (const entry of ChatDatas[WORLD]!) if (entry.msg.roleId === roleId) entry.read = true
    if (globals.FirstLogin) this.loggedIn(roleId)
    else this.loggedInAgain(roleId)
  }

  private loggedIn(roleId: number): void {
    if (!roleId && this.selectServer && this.selectServer.state > 0) {
      this.leaveEnter()
      this.showOpenSeverTips()
      return
    }
    this.entering = false
    timers.stop(this, this.enterFailed)
    zqx.ViewMgr.showItemFly()
    globals.FirstLogin = false
    globals.FirstLoadEnd = false
    if (roleId) this.intoGame()
    else this.createRole()
  }

  private createRole(): void {
    globals.IsNewRole = true
    globals.HeadPointNew = true
    zqx.Game.ndLogin.active = false
    zqx.SdkMgr.reportLoadingEnd2()
    zqx.SdkMgr.reportGuidePlotPage()
    zqx.ViewMgr.showUI('role_create')
    zqx.ViewMgr.hideUI('loading_login_sys')
  }

  private loggedInAgain(roleId: number): void {
    const makesRole = zqx.ViewMgr.isUIExit('role_create')
    // The server has lost the role that was played.
    if (!roleId && !makesRole) return this.relogin.giveUp()
    zqx.ViewMgr.closeUI('login_reconnect_pop')
    zqx.ViewMgr.closeUI('qualifier_matching_sys')
    if (roleId && makesRole) {
      // The role was made, only the answer got lost: asking again would be refused.
      zqx.Net.clearSaveProto()
      this.intoGame()
    } else zqx.Net.sendSaveProto()
  }

  private readonly _createRoleRsp = ({ msg }: { msg: number }): void => {
    console.log('收到创角信息', msg)
    zqx.SdkMgr.wxReportPerformance(Mark.created)
    timers.once(this, tellRoleCreated, 0.1)
    // On a slow line the player may have asked twice.
    if (msg <= 0 || globals.RoleId) return
    globals.RoleId = msg
    this.intoGame()
  }

  private intoGame(): void {
    zqx.Game.enterGame()
    zqx.Game.ndLogin.active = false
    zqx.ViewMgr.closeUI('role_create')
    const shown = () => {
      console.log('打开进度条界面')
      zqx.SdkMgr.wxReportPerformance(Mark.loading)
    }
    zqx.ViewMgr.showUI('loading_login_sys', shown, 999, undefined, false, true)
  }

  // The way out

  /** The host has logged the player in. Another account than the one under way begins anew. */
  changeAccount(account: string): void {
    const other = this.account !== undefined && this.account !== account
    if (other && !zqx.Game.ndLogin.active) zqx.Game.reconnect()
    else if (other) {
      if (this.entering) this.leaveEnter()
      this.clearLogin()
      this.stopCheckLogin()
      zqx.Game.jsLogin?.swithAccount()
      this.startCheckLogin()
    }
    this.account = account
  }

  /** Forgets the account and all that came with it. */
  clearAll(): void {
    this.clearLogin()
    this.stopCheckLogin()
    this.relogin.closeReloginCheck()
    timers.stopAll(this)
    this.entering = false
    if (!this.isStranger) savedLogin.remove()
    if (!settings.SaveAccount || this.clearAccount) this.account = undefined
    zqx.SkillMgr?.removeRotateNd()
  }
}

function tellRoleCreated(): void {
  page.addPointLog?.(40)
}

function showNotice(title: string, describe: string): void {
  const sureCallback = () => zqx.ViewMgr.closeUI('login_reconnect_pop')
  zqx.ViewMgr.showAlert({ title, describe, oneButton: true, sureCallback })
}
