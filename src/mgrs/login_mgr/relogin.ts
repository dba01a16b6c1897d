import { timers } from '#engine'
import { globals } from '../../global'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'

/** The connection as the relogin check sees it. */
export const NetState = { UNUNITED: 0, CONNECED: 1, CONNEING: 2 } as const

type State = (typeof NetState)[keyof typeof NetState]

/** Seconds between two attempts. */
const PAUSE = 2
/** Seconds between two looks at the connection. */
const CHECK = 0.2

interface Login {
  /** Drops the old token and asks for a new one. */
  requestToken(): void
  /** The new token and a server are there. */
  readonly canConnect: boolean
  loginOpenSocket(): void
}

/** Keeps the accepted login alive, notices its loss and logs in again. Heartbeats go by the server's clock. */
export class Relogin {
  /** Between heartbeats. */
  readonly tickTime = 5
  /** Silence that counts as a loss, also of a new login. */
  readonly closeDelay = 10
  /** From the loss until the player is asked. */
  readonly connectDelay = 30

  private _reloginCheckState: State = NetState.UNUNITED
  private _sendTime: number | undefined
  private _sendCount = 0
  /** Something has come since the last heartbeat. */
  private _protoBack = false
  /** Seconds since the loss, without those that the player spent elsewhere; nothing while the connection stands. */
  private _closeTime: number | undefined
  /** The pause after an attempt, which a timer ends: the server's clock may step back. */
  private pausing = false
  /** Why the server has refused a new login. */
  private refusal: string | undefined

  constructor(private readonly login: Login) {}

  /** A socket has opened for a login. */
  openReloginCheck(): void {
    this._reloginCheckState = NetState.UNUNITED
    if (timers.has(this, this.attemptFailed)) this.awaitAttempt()
    if (this._isReloginCheck) return
    zqx.Game.hideReconnect()
    timers.every(this, this.check, CHECK)
  }

  closeReloginCheck(): void {
    timers.stopAll(this)
    this.pausing = false
    this.refusal = undefined
    this._reloginCheckState = NetState.UNUNITED
    this._closeTime = undefined
  }

  /** The server has accepted the login. */
  accepted(): void {
    timers.stop(this, this.attemptFailed)
    this._reloginCheckState = NetState.CONNECED
    this._closeTime = undefined
    this.refusal = undefined
  }

  /** An error has come. During an attempt nothing but the login can be meant. */
  refused(reason: string): void {
    if (timers.has(this, this.attemptFailed)) this.refusal = reason
  }

  /** A frame has come. */
  _loginOpenSocketMessage(): void {
    this._protoBack = true
  }

  /** The socket has failed or closed, maybe at the client's own wish. */
  failed(): void {
    if (!this._isReloginCheck) return
    if (this._closeTime === undefined) this.lose()
    this._reloginCheckState = NetState.CONNEING
  }

  /** The navigation service gave no token; the next attempt comes after the pause. */
  tokenFailed(): void {
    if (!this._isAutoLogin) return
    this.stopAutoLogin()
    this._reloginCheckState = NetState.CONNEING
  }

  /** The loss of the connection would be noticed. */
  private get _isReloginCheck(): boolean {
    return timers.has(this, this.check)
  }

  private readonly check = (): void => {
    if (this._closeTime !== undefined) this._closeTime += CHECK
    if ((this._closeTime ?? 0) >= this.connectDelay) this.giveUp()
    else if (this._reloginCheckState === NetState.CONNECED) this.beat(zqx.CodeBase.getServTime())
    else if (this._reloginCheckState === NetState.CONNEING && !this.pausing) {
      this._reloginCheckState = NetState.UNUNITED
      this.pausing = true
      timers.once(this, this.endPause, PAUSE)
      this.startAutoLogin()
    }
  }

  private readonly endPause = (): void => {
    this.pausing = false
  }

  private beat(now: number): void {
    const elapsed = this._sendTime === undefined ? this.tickTime : now - this._sendTime
    // The first answer may set the clock back.
    if (elapsed >= 0 && elapsed < this.tickTime) return
    this._sendCount = this._protoBack ? 0 : this._sendCount + this.tickTime
    if (this._sendCount >= this.closeDelay) {
      this._reloginCheckState = NetState.UNUNITED
      this.lose()
      zqx.Net.close()
      return
    }
    this._sendTime = now
    this._protoBack = false
    zqx.Net.request(Proto_MAP.System.MsgTickReq, { roleId: globals.RoleId ?? 0 })
  }

  private lose(): void {
    this._closeTime = 0
    zqx.Game.showReconnect(true)
  }

  private get _isAutoLogin(): boolean {
    return timers.has(this, this.connectWhenReady)
  }

  private startAutoLogin(): void {
    if (this._isAutoLogin) return
    timers.every(this, this.connectWhenReady, 0.1)
    this.login.requestToken()
  }

  private stopAutoLogin(): void {
    timers.stop(this, this.connectWhenReady)
  }

  private readonly connectWhenReady = (): void => {
    if (!this.login.canConnect) return
    this.stopAutoLogin()
    this.login.loginOpenSocket()
    this.awaitAttempt()
  }

  /** The opening of the socket and the answer to the login have their time each. */
  private awaitAttempt(): void {
    timers.once(this, this.attemptFailed, this.closeDelay)
  }

  /** The new login got no answer. */
  private readonly attemptFailed = (): void => {
    zqx.Net.close()
    this.failed()
  }

  /** The player decides; the way on leads over the login screen. */
  giveUp(): void {
    const { refusal } = this
    this.closeReloginCheck()
    zqx.Net.close()
    zqx.Game.showReconnect(false, refusal)
  }
}
