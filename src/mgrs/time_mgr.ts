import { settings } from '../config'
import { BaseComponent } from '../core/component/base_component'
import { globals } from '../global'
import type { Request } from '../newStore'
import { Proto_MAP } from '../protocol'
import { Config } from '../tables'
import { zqx } from '../zqx'
import * as clock from './code_base/clock'
import { PlayTime } from './time_mgr/play_time'
import { weekGoalsLast } from './time_mgr/week_goals'

declare module '../zqx' {
  interface Managers {
    TimeMgr: TimeMgr
  }
}

declare module '../newStore' {
  interface DesignEvents {
    /** The world boss's time has begun or is over. */
    WorldBossOnTime: undefined
    /** Whether the role works in a mine. */
    mainBtn_mine: boolean
    /** The free draw is there, for the first time in this run. */
    DrawCardTime: undefined
    /** The free capsule is there. */
    getGashaponPointSys: undefined
    /** The seven-day goals are over. */
    sevenGoalEnd: undefined
    /** Midnight has passed on the server. */
    newDay: undefined
  }
}

const WORLD_BOSS = 6

/** Click cool-downs that run down here. */
const COOL_DOWNS = ['BtnToCd', 'FriendCd', 'CilckBox'] as const

/** Keeps the server's clock, and looks every now and then for what time alone changes. */
export class TimeMgr extends BaseComponent {
  private _presentTime: number | undefined
  _timeZone = settings.TimeZone || -7
  /** The end of the seven-day goals has been told. */
  private firstBool = false
  private weekday: number | undefined
  private readonly playTime = new PlayTime()

  override onLoad(): void {
    globals.TimeGames = 0
    this.addStateLister(({ servtime }) => {
      this._presentTime = servtime
      this._timeZone = settings.TimeZone || -7
    }, 'MsgTickRsp')
    this.schedule(() => this.checkNewFunctions(), 0.3)
    this.schedule(() => this.checkDraws(), 1)
    this.schedule(() => this.checkGoals(), 1)
    this.schedule(() => this.checkDay(), 1)
    this.schedule(() => this.checkBossAndMine(), 2)
  }

  override update(dt: number): void {
    globals.TimeGames += dt
    if (globals.OptionTime !== undefined) globals.OptionTime += dt
    if (this._presentTime !== undefined) this._presentTime += dt
    this.playTime.pass(dt)
    if (globals.RechargeSuccess) this.refreshRole()
    if (zqx.ViewMgr.isUIExit('main_sys')) zqx.DataMgr.getDataInst('MainBtn').updateBtnOpen()
    for (const name of COOL_DOWNS) {
      const left = (globals[name] ?? 0) - dt
      globals[name] = left > 0 ? left : undefined
    }
  }

  // The clock

  /** In seconds, with fraction; undefined before the first heartbeat. */
  getServTimes(): number | undefined {
    return this._presentTime
  }
  getServTimeZone(): number {
    return this._timeZone
  }

  readonly getServTimes13 = clock.getServTimes13
  readonly change13Timestamp = clock.change13Timestamp

  // Stamps for which the device's own calendar shows the wall clock of a zone, or of the server

  readonly checkTimestampByOffset13 = clock.checkTimestampByOffset13
  readonly getTimestampByOffset = clock.getTimestampByOffset
  readonly getTimestampByServOffset = clock.getTimestampByServOffset
  checkTimestampByServOffset13(stamp?: number): number {
    return clock.checkTimestampByOffset13(stamp, this._timeZone)
  }
  getTimestampByOffset13(hours?: number): number {
    return clock.checkTimestampByOffset13(null, hours)
  }

  /** Since the last touch. */
  resetOptionTimeCount(): void {
    globals.OptionTime = 0
  }

  /** False, with a word to the player, outside the hours in which minors may play. */
  _checkGameTimeLimit(): boolean {
    return this.playTime._checkGameTimeLimit()
  }

  // What time changes

  private refreshRole(): void {
    globals.RechargeSuccess = false
    const { roleId } = zqx.NewStore.getData('roleInfo').roleData ?? {}
    if (roleId) zqx.Net.request(Proto_MAP.Role.MsgRoleDataReq, { roleId })
  }

  private checkNewFunctions(): void {
    if (zqx.ViewMgr.getShowUINum() > 0) return
    const watcher = zqx.CodeBase.getMainSys()?.getMgrNodeJS(1)
    if (watcher && 'timeNewFuncChange' in watcher) watcher.timeNewFuncChange()
  }

  private checkDraws(): void {
    const { getCountDownByTimeStamp } = zqx.CodeBase
    const { drawCD } = zqx.NewStore.getData('DrawCardInfo')
    if (drawCD && !getCountDownByTimeStamp(drawCD) && !globals.FreeDraw) {
      globals.FreeDraw = true
      zqx.NewStore.triggerDesignListener('DrawCardTime')
    }
    const { free, freeCd } = zqx.NewStore.getData('DrawInfo')
    if (free && (!freeCd || !getCountDownByTimeStamp(freeCd)))
      zqx.NewStore.triggerDesignListener('getGashaponPointSys')
  }

  private checkBossAndMine(): void {
    if (zqx.ViewMgr.isUIExit('main_sys') && Config('limitedtimeactive')) {
      const open = !!zqx.CodeBase.getActOpenData(WORLD_BOSS)
      if (open !== globals.WorldBossOnTime) {
        globals.WorldBossOnTime = open
        zqx.NewStore.triggerDesignListener('WorldBossOnTime')
        const question: Request = [Proto_MAP.WorldBoss.MsgWorldBossInfoReq, { id: 1 }]
        if (zqx.NewStore.getOpenProto([question]).length > 0) zqx.Net.request(...question)
      }
    }
    const { mineTime } = zqx.NewStore.getData('MineList') as { mineTime?: number }
    zqx.NewStore.triggerDesignListener('mainBtn_mine', !!mineTime)
  }

  private checkDay(): void {
    if (this._presentTime === undefined) return
    const { day } = clock.getCurDayAndSecond()
    if (day !== (this.weekday ?? day)) zqx.NewStore.triggerDesignListener('newDay')
    this.weekday = day
  }

  private checkGoals(): void {
    const over = !weekGoalsLast()
    if (over && !this.firstBool) zqx.NewStore.triggerDesignListener('sevenGoalEnd')
    this.firstBool = over
  }
}
