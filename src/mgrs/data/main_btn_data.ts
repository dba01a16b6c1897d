import type { Node } from '#engine'
import { globals, HOME_SCENE, SceneKind } from '../../global'
import type { ListenerHandle } from '../../newStore'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { guildSetBy, hasGuild, isLeavingGuild } from '../code_base/guild'
import type { OpenData } from '../code_base/navigation'
import { roleData } from '../code_base/role'
import { tell } from '../code_base/say'
import { sceneKind } from '../code_base/scenes'
import { weekGoalsLast } from '../time_mgr/week_goals'
import { type ButtonRows, rowOf, sortButtons } from './main_btn/button_rows'
import { FirstTaps, readReminder, setChangeNameTips } from './main_btn/first_taps'
import { anyMemberShines, gatherRedPoints } from './main_btn/gatherings'
import { _actBtnOtherOpen, getBtnOpen, OpenStates } from './main_btn/open_states'
import { hearDecisions } from './main_btn/show_states'
import { press } from './main_btn/taps'

declare module '../data_mgr' {
  interface Models {
    MainBtn: MainBtn
  }
}

declare module '../../newStore' {
  interface DesignEvents {
    /** Once a second while the main screen is there. */
    LOCAL_LIMIT_ACT_UPDATE: undefined
    AUTO_PAGE_EVENT: undefined
  }
}

const GUILD_SCENES: readonly number[] = [SceneKind.guildCamp, SceneKind.guildWilds]
const MINE = 1103
const UNDERGROUND_CITY = 1139
const GUILD_GUARDIAN = 1142
const WEEK_GOALS = [1030, 1146]
/** From the guild, by others. */
const REMOVED = 1002998

export const make = () => new MainBtn()

/** Knows every function button: which there are, which are open, and what a tap does. */
export class MainBtn {
  readonly getBtnOpen = getBtnOpen
  readonly _actBtnOtherOpen = _actBtnOtherOpen
  readonly setChangeNameTips = setChangeNameTips
  readonly readReminder = readReminder
  readonly leaveGuildScene = leaveGuildScene

  private sorted = sortButtons()
  private readonly states = new OpenStates()
  private readonly taps = new FirstTaps()
  private readonly handles: ListenerHandle[] = []
  private readonly stopDeciding = hearDecisions((id, open) => this.show(id, open))
  private lastSecond: number | undefined
  /** What the store had heard at the last look. */
  private said: number | undefined
  private mineOpen = false

  constructor() {
    this.hearStore()
    this.initData()
  }

  /** Again when the tables have loaded. */
  initData(): void {
    this.sorted = sortButtons()
    gatherRedPoints(this.sorted)
    this.taps.load()
    readReminder()
  }

  /** The mine's button is there while the trainer works in one. */
  askForMine(): void {
    if (Proto_MAP) zqx.Net.request(Proto_MAP.ZuvoMine.MsgMineGetListReq)
  }

  destroy(): void {
    this.stopDeciding()
    for (const handle of this.handles.splice(0)) zqx.NewStore.removeStateLister(handle)
  }

  // Which buttons there are

  getPosBtnCfgs(posType: number): ButtonRows {
    return this.sorted.groups[posType] ?? {}
  }
  getActBtnCfgs(): ButtonRows {
    return this.sorted.activities
  }
  /** The red point of a gathering button. */
  actBtnsRed(id: number): boolean {
    return anyMemberShines(id, this.sorted.members.get(id) ?? [])
  }

  getOpenBtnIds(ids: readonly number[]): number[] {
    const onTime = zqx.DataMgr.getDataInst('Active').getActOpenBtnBoolList()
    return ids.filter((id) => getBtnOpen(id, onTime))
  }
  getCloseBtnIds(ids: readonly number[], open: readonly number[]): number[] {
    return ids.filter((id) => !open.includes(id))
  }
  /** The open ones, then the locked ones that are there all the same. */
  getShowBtnIds(open: readonly number[], closed: readonly number[]): number[] {
    return [...open, ...closed.filter((id) => rowOf(id)?.display && _actBtnOtherOpen(id))]
  }
  getFoldBtnIds(ids: readonly number[]): number[] {
    return ids.filter((id) => rowOf(id)?.fold)
  }
  /** The announced functions that are open. */
  getFuncHaveOpen(): number[] {
    const { getButtonOpenOrClose } = zqx.DataMgr.getDataInst('Role')
    return Object.keys(Config('buttonrwd') ?? {})
      .map(Number)
      .filter((id) => getButtonOpenOrClose(id))
  }

  /** The button in the left strip of the older scene screen. */
  getMainSideBtn(id: number): Node | undefined {
    return zqx.ViewMgr.getUIJsByName('main_scene_sys')?.getSideBtn(id)
  }

  // Open or locked

  /** The listener hears when the button opens or locks. */
  setOpenFunc(id: number, told?: (open: boolean) => unknown): number {
    return this.states.listen(id, told)
  }
  delOpenFunc(registration: number, id?: number): void {
    this.states.forget(registration, id)
  }
  setOpenState(id: number, open: boolean): unknown {
    return this.states.tell(id, open)
  }

  /** Every frame while the main screen is there. A new second, or what the server says, can open or lock buttons. */
  updateBtnOpen(): void {
    const { said } = zqx.NewStore
    if (this.tellSecond() || said !== this.said) {
      this.said = said
      this.lookAtTimes()
      this.states.begin(this.sorted)
    }
    this.states.lookOn(this.sorted)
  }

  /** These open and lock by the clock. */
  private lookAtTimes(): void {
    this.show(UNDERGROUND_CITY, isAhead(zqx.NewStore.getData('dungeonsData').seasonEndTime))
    const { bossData } = zqx.NewStore.getData('AllianceSweepData')
    const guardian = !!bossData?.bossOpen && isAhead(bossData.endTime) && hasGuild()
    this.show(GUILD_GUARDIAN, guardian)
    const goals = weekGoalsLast() && zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose(WEEK_GOALS[1])
    for (const id of WEEK_GOALS) this.show(id, goals)
  }

  /** True when a new one has begun. */
  private tellSecond(): boolean {
    const second = zqx.CodeBase.getServTime()
    if (this.lastSecond !== undefined && second < this.lastSecond + 0.5) return false
    this.lastSecond = second
    zqx.NewStore.triggerDesignListener('LOCAL_LIMIT_ACT_UPDATE')
    zqx.NewStore.triggerDesignListener('AUTO_PAGE_EVENT')
    return true
  }

  private show(id: number, open: boolean): void {
    globals.BtnShowState[id] = open
    this.states.tell(id, open)
  }

  // Taps

  btnClick(id: number, data: OpenData = {}): void {
    zqx.SdkMgr.dataStatistics(Number(id))
    press(Number(id), data)
  }
  /** Whether the button wears a mark until it is tapped today. */
  saveActFirstRed(id: number, marked: boolean): void {
    this.taps.set(id, marked)
  }
  resetFirstActRed(): void {
    this.taps.load()
  }

  // What the server says

  private hearStore(): void {
    const hear: typeof zqx.NewStore.addStateLister = (listener, name) => {
      const handle = zqx.NewStore.addStateLister(listener, name)
      this.handles.push(handle)
      return handle
    }
    hear((change) => {
      if (guildSetBy(change) !== 0) return
      forgetGuardian()
      if (globals.DeleteNow) return
      if (roleData().oldAid && !isLeavingGuild()) tell(REMOVED)
      if (!fights()) leaveGuildScene()
    }, 'MsgRoleAttrUpdate')
    // A new login brings the loss of the guild without a push.
    hear(() => fights() || leaveGuildScene(), 'MsgRoleDataRsp')
    // An area of the wilds shows the result of its fight only now, and that leads home when it closes.
    hear((outcome) => {
      const isShown = typeof outcome === 'object' && zqx.ViewMgr.isUIExit('guildCopy_landDescribe_pop')
      if (!isShown) leaveGuildScene()
    }, 'closeGameOver')
    hear((view) => view === 'guildCopy_battleResult_pop' && leaveGuildScene(), 'viewFailed')
    hear(leaveGuildScene, 'battleCalledOff')
    for (const name of ['MsgQuitRsp', 'MsgDismissRsp'] as const)
      hear(({ result }) => result && leftGuild(), name)
    hear(() => {
      if (zqx.NewStore.getData('AllianceSweepData').bossData || !Proto_MAP) return
      zqx.Net.request(Proto_MAP.AllianceSweep.MsgGetBossDataReq)
    }, 'MsgAllianceMemberListRsp')
    hear(() => this.resetFirstActRed(), 'NetReconnected')
    hear((working) => {
      globals.BtnShowState[MINE] = (zqx.NewStore.getData('MineList').mineTime ?? 0) > 0
      const open = working || globals.BtnShowState[MINE]
      if (open !== this.mineOpen) this.states.tell(MINE, open)
      this.mineOpen = open
    }, 'mainBtn_mine')
  }
}

const isAhead = (stamp?: number) => !!stamp && zqx.CodeBase.isTimeStampEffective(stamp)

/** The next guild's is asked for when there is none. */
function forgetGuardian(): void {
  zqx.NewStore.note('AllianceSweepData', (sweep) => {
    delete sweep.bossData
  })
}

/** The loss itself is told before or after this answer. */
function leftGuild(): void {
  forgetGuardian()
  zqx.NewStore.note('roleInfo', ({ roleData }) => {
    if (roleData) roleData.aid = 0
  })
}

/** Nobody misses the end of a replay. */
const fights = () => zqx.ViewMgr.isUIShow('main_battle_sys') && !zqx.NewStore.getData('BattleData').isHis

/** Who has left the guild may not stay in its scenes. */
function leaveGuildScene(): void {
  if (hasGuild() || !GUILD_SCENES.includes(sceneKind(zqx.SceneMgr.getCurMapId()))) return
  zqx.ViewMgr.closeAllUI()
  zqx.SceneMgr.enterScene(HOME_SCENE)
}
