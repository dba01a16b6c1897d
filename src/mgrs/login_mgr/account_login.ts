import { timers } from '#engine'
import { settings } from '../../config'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import type { Query } from '../http'
import type { Agreement } from '../sdk_mgr/agreement'
import { withoutSecrets } from '../traffic_log'
import { type AuthorInfo, askNavigation, platform, type Server, type ServerList } from './navigation'
import { hideNetworkAlert, showNetworkAlert } from './network_alert'
import { savedLogin } from './saved_login'
import { longAway, newestServer, readServers } from './servers'
import { SideRequests } from './side_requests'

/** Pause before a server list that could not be used is asked for again, in seconds. */
const ASK_AGAIN = 5

/** From the known account to the token and a chosen server. */
export abstract class AccountLogin extends SideRequests {
  static readonly LoginState = { DEFAULT: 0, CHECK_ACCOUNT: 1, CHECK_SEVER: 2 } as const

  /** Who played last, for the account pop-up. */
  savedAccount: string | undefined
  token: string | undefined
  /** In seconds since the epoch. */
  expireTime: number | undefined
  authorInfo: AuthorInfo | undefined
  serverInfo: ServerList | undefined
  /** The record in `serverInfo`; the login screen changes its state when the server opens. */
  selectServer: Server | undefined
  /** No server of the account's own was taken. */
  isNewServer = false
  /** Servers that the account has entered. */
  isHaveRole = 0
  recentlyServer: Server[] = []
  /** 1: the account may enter what is closed to others. */
  _isWhite = 0
  /** The servers with a role. */
  _enterList: number[] = []
  /** A new player has been sent into the game without asking. */
  firstEnterGame = false
  togJson: Agreement | undefined

  /** The account that the page's address names. */
  private linkedAccount: string | undefined
  /** Counts the questions for a token: answers to an earlier one are dropped. */
  private tokens = 0
  /** Which of them is under way. */
  private asked: number | undefined

  readonly showNetworkAlert = showNetworkAlert
  readonly hideNetworkAlert = hideNetworkAlert

  private _checkLoginState: number = AccountLogin.LoginState.DEFAULT

  // The login check

  private get _isCheckLogin(): boolean {
    return timers.has(this, this.checkLogin)
  }

  startCheckLogin(): void {
    if (this._isCheckLogin) return
    this._checkLoginState = AccountLogin.LoginState.CHECK_ACCOUNT
    timers.every(this, this.checkLogin, 0.1)
  }

  stopCheckLogin(): void {
    this._checkLoginState = AccountLogin.LoginState.DEFAULT
    timers.stop(this, this.checkLogin)
  }

  /** Waits for the account, then for the server list. */
  private readonly checkLogin = (): void => {
    if (this._checkLoginState === AccountLogin.LoginState.CHECK_SEVER) {
      if (this.serverInfo) this.stopCheckLogin()
      return
    }
    if (!zqx.SdkMgr.login() || !this.account) return
    this._checkLoginState = AccountLogin.LoginState.CHECK_SEVER
    this.requestToken()
    zqx.Game._initLanguage()
    this.requestPlateNumber()
    this.requestNoticeList()
    this.requestWelcome()
    this.requestQQ()
    this.requestBind()
  }

  // The account

  getUrlAccount(key: string): string | undefined {
    if (!this.account) {
      this.linkedAccount = zqx.Http.getParamByKey(globalThis.location?.search ?? '', key)
      this.account = this.linkedAccount
      if (this.account) this.recall()
    }
    settings.ChannelId ||= ''
    return this.account
  }

  /** The address leads to another account than the one that played here last: maybe a stranger's. */
  get isStranger(): boolean {
    const { account, linkedAccount, savedAccount } = this
    return !!savedAccount && account === linkedAccount && account !== savedAccount
  }

  /** The server has let the account in. */
  protected rememberAccount(): void {
    const { account } = this
    if (!account || this.isStranger) return
    this.savedAccount = account
    if (settings.SaveAccount) savedLogin.lastAccount = account
  }

  /** The saved login, and who played here last. */
  private recall(): AuthorInfo | undefined {
    if (!settings.SaveAccount) return undefined
    const saved = savedLogin.read()
    this.savedAccount = saved?.account ?? this.savedAccount ?? savedLogin.lastAccount
    return saved
  }

  /** The saved login while it lasts. */
  getSaveAccount(): AuthorInfo | undefined {
    const saved = this.recall()
    if (!saved) return this.authorInfo
    if (Date.now() < (saved.expireTime ?? 0) * 1000) {
      this.authorInfo = saved
      this.expireTime = saved.expireTime
    } else savedLogin.remove()
    return this.authorInfo
  }

  setSaveAccount(): void {
    // Only the login with the password tells a minor's limits.
    const isMinor = !!settings.OpenRealName && !!globals.GameLimit
    if (this.authorInfo && settings.SaveAccount && !this.isStranger && !isMinor)
      savedLogin.write({ ...this.authorInfo, account: this.account })
  }

  clearLogin(): void {
    this.tokens += 1
    this.token = undefined
    this.expireTime = undefined
    this.authorInfo = undefined
    this.serverInfo = undefined
    this.selectServer = undefined
    this.isNewServer = false
    this.isHaveRole = 0
    this.recentlyServer = []
  }

  // Token and servers

  /** Drops the old token and asks for a new one, then for the servers. */
  requestToken(): void {
    const { account } = this
    if (!account) {
      console.log('没有获得 account!')
      return
    }
    this.token = undefined
    this.tokens += 1
    const fields = { account, platform: platform(), sessionId: 1 }
    this.askAuth<{ authinfo: AuthorInfo }>('Login', fields, (answer) => {
      console.log('游戏登录结果: ', withoutSecrets(answer))
      const { authinfo } = answer
      if (!authinfo?.token) return this.authFailed()
      hideNetworkAlert()
      this.token = authinfo.token
      this.expireTime = authinfo.expireTime
      this.authorInfo = authinfo
      this.setSaveAccount()
      this.requestServers()
    })
  }

  private readonly requestServers = (): void => this.askServers()
  private readonly askServersAgain = (): void => this.askServers(true)

  private askServers(again = false): void {
    const { account, token, authorInfo } = this
    if (!authorInfo) return
    const fields = { account, platform: platform(), testver: settings.TestVer || '0', token }
    this.askAuth<ServerList>('GetServer', fields, (answer) => {
      const { result, serverlist } = answer
      if (!result || !serverlist?.length) {
        console.error('获取服务器信息失败: ', withoutSecrets(answer))
        if (this.serverInfo) return
        if (again) showNetworkAlert()
        timers.once(this, this.askServersAgain, ASK_AGAIN)
        return
      }
      hideNetworkAlert()
      this.serverInfo = readServers(answer, zqx.CodeBase.getServTime())
      this._isWhite = this.serverInfo.white
      this.recentlyServer = []
      this.selectDefaultServer()
    })
  }

  private askAuth<Answer extends object>(
    func: string,
    fields: Query,
    answered: (answer: Partial<Answer>) => void,
  ): void {
    const { tokens } = this
    const wanted = () => this.tokens === tokens
    this.asked = tokens
    const settle = (act: () => void) => {
      if (!wanted()) return
      this.asked = undefined
      act()
    }
    askNavigation<Answer>('Auth', func, fields, {
      retry: 5,
      wanted,
      succ: (answer) => settle(() => answered(answer)),
      fail: () => settle(() => this.authFailed()),
    })
  }

  /** Asks how the servers stand now, unless that is on its way. */
  protected renewServers(): void {
    if (this.asked !== this.tokens) this.requestToken()
  }

  protected authFailed(): void {
    showNetworkAlert()
  }

  // The choice of a server

  selectDefaultServer(): void {
    if (!this.serverInfo) return
    const { accounlist } = this.serverInfo
    const days = settings.PlayerLoginTimeout
    if (days && longAway(accounlist, days, zqx.CodeBase.getServTime())) globals.SpeclServer = true
    this.isHaveRole = accounlist.length
    this._enterList = accounlist.filter(({ roleid }) => roleid).map(({ serverid }) => serverid)

    const known = globals.SpeclServer ? undefined : this.getOldServerList()[0]
    // A renewed list registers nobody once more.
    if (!known && !this.isNewServer) zqx.SdkMgr.reportRegister()
    this.isNewServer = !known
    this.setSelectServer(this.chosenServer() ?? known ?? this._selectNewServer())
  }

  /** Where the host wants it, a player without a trainer is asked nothing. */
  get entersUnasked(): boolean {
    if (!this.isNewServer || this.isStranger) return false
    if (settings.NewServerRole && !this.isHaveRole) return true
    return !!settings.EnterNewServer && !this._enterList.length && !this.firstEnterGame
  }

  /** A new list may have moved or closed it. */
  private chosenServer(): Server | undefined {
    const { selectServer } = this
    return selectServer && (this.getSeverDataAtId(selectServer.id) ?? selectServer)
  }

  setSelectServer(server?: Server): void {
    if (!server) return
    this.selectServer = server
    globals.ServerId = server.id
    globals.ServId = server.servid
    globals.ServerName = server.name
  }

  /** The account's servers, latest login first. */
  getOldServerList(): Server[] {
    if (!this.recentlyServer.length) {
      this.recentlyServer = [...(this.serverInfo?.accounlist ?? [])]
        .sort((a, b) => b.lastlogin - a.lastlogin)
        .map(({ serverid }) => this.getSeverDataAtId(serverid))
        .filter((server) => server !== undefined)
    }
    return this.recentlyServer
  }

  getSeverDataAtId(id: number): Server | undefined {
    const server = this.serverInfo?.serverlist.find((one) => one.id === id)
    if (!server) console.error('There is no selected server number!', id)
    return server
  }

  _selectNewServer(): Server | undefined {
    return newestServer(this.serverInfo?.serverlist ?? [])
  }
}
