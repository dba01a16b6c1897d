/*
 * Puts the trainers of the current gym on the map and leads the role from one to the next. The
 * role's arrival, a tap and a closed win can all end in didClickMap, which picks the trainer by
 * the number already beaten, sends the role there and lets _finishMove open the battle view. A
 * fight's result asks the server for progress, and _winClose goes on only when no enter request is
 * awaited: to the next trainer, or out to the street when the gym is done.
 */
import { registerClass } from '#engine'
import { getCurTime } from '../mgrs/code_base/clock'
import { getDaysDiffAtTimeStamp } from '../mgrs/code_base/dates'
import { currentGym, gymRow, gymRun, trainersBeaten, trainersLeft } from '../mgrs/code_base/gyms'
import { spoken, type Translated, text } from '../mgrs/code_base/say'
import { getStorageInfo, setStorageInfo } from '../mgrs/code_base/storage'
import { Proto_MAP } from '../protocol'
import { Config } from '../tables'
import type { Cell } from '../tables/columns'
import type { GymRow } from '../tables/rows/pavilion'
import type { GymTrainerRow } from '../tables/rows/pavilionnpc'
import { zqx } from '../zqx'
import { map_entity } from './map_entity'

const NOTICE = 1003519
const LAST_NOTICE = 'showTip'
const BEATEN = (gym: string): Translated => [`通过${gym}！`, `${gym} is beaten!`, `${gym} 클리어!`]
/** Cells between the role and a trainer. */
const FACE_TO_FACE = 4

/** The hall of a gym. Every tap, and every win, leads to the trainer who comes next. */
export class map_daoguanin extends map_entity {
  private _budokanId: number | undefined
  /** While the notice is open: what follows it. */
  private notice: { after?: () => void } | undefined
  /** The place of the trainer whom the player has met last. */
  private met = 0
  /** The way on waits for how far the player has come. */
  private hasWon = false

  override _initEvent(): void {
    super._initEvent()
    this.addStateLister(() => this._askProgress(), 'MsgBattleResultRsp')
    this.addStateLister(() => this._winClose(), 'CloseResultWin')
    this.addStateLister(() => {
      if (this.hasWon && zqx.SceneMgr.isStillOn(this)) this._winClose()
    }, 'requestEnded')
  }

  /** After a real fight. That the trainer is beaten the server may have told by itself. */
  private _askProgress(): void {
    if (zqx.Net.lastAsked(Proto_MAP.Budokan.MsgStartBattleReq)?.fake) return
    zqx.Net.request(Proto_MAP.Budokan.MsgGetAllPassBudokanIdReq)
    // The count still equals the place of the trainer just fought when no win has been told yet:
    // with place 2 fought and 2 beaten the gym is entered again, with 3 beaten it is not.
    if (trainersBeaten() === this.met) zqx.Net.request(Proto_MAP.Budokan.MsgEnterBudokanReq)
  }

  override addMonsters(): void {
    const { id, npcid = [], npcpos = [] } = currentGym() ?? {}
    this._budokanId = id
    for (const [index, npcId] of npcid.entries()) {
      const [trainer, cell] = [Config('pavilionnpc')?.[npcId], npcpos[index]]
      if (trainer && cell) this.addMonsterSync(trainer, cell, index)
      else console.error(`The gym ${id} has no row or no place for its trainer ${npcId}`)
    }
  }

  private addMonsterSync(trainer: GymTrainerRow, cell: Cell, index: number): void {
    zqx.EntityMgr.createDaoguanNpc(trainer, index, this.placeAt(cell, true))
  }

  override addMainRoleFinish(): void {
    this.didClickMap()
  }

  override didClickMap(): void {
    const gym = currentGym()
    if (!this.mainRole || !gym || this.hasWon) return
    if (gym.id !== this._budokanId) return this.backToStreet()
    // Trainers fall in order, so the count of the beaten is the index of the next: after 2 wins it
    // is npcid[2], the third.
    const next = trainersBeaten()
    const [npcId, cell] = [gym.npcid[next], gym.npcpos[next]]
    if (!trainersLeft() || !npcId || !cell) return
    this.didClickTip()
    // Rows count downwards, so the role stops below the trainer: for one at [10, 6] it walks to
    // [10, 10].
    this.moveTo({ x: cell[0], y: cell[1] + FACE_TO_FACE }, () => this._finishMove(npcId, next))
  }

  /** The notice comes once a day. */
  didClickTip(): void {
    const last = getStorageInfo<number>(LAST_NOTICE)
    if (last && getDaysDiffAtTimeStamp(last, getCurTime()) === 0) return
    setStorageInfo(LAST_NOTICE, getCurTime())
    this.notice = {}
    zqx.ViewMgr.showAlert({
      describe: text(NOTICE),
      oneButton: true,
      destroyCallback: () => {
        // Read before the notice is cleared, and run after that: _finishMove would otherwise find
        // the notice still open and park itself again instead of opening the battle.
        const after = this.notice?.after
        this.notice = undefined
        if (this.mainRole) after?.()
      },
    })
  }

  private _winClose(): void {
    // While the enter request is unanswered the progress may be old, so taps are ignored and
    // requestEnded calls this again.
    this.hasWon = zqx.Net.requests.awaits(Proto_MAP.Budokan.MsgEnterBudokanReq)
    if (this.hasWon) return
    if (!gymRun().oldBudokanId && trainersLeft()) return this.didClickMap()
    const gym = this.finished()
    this.backToStreet()
    if (gym) zqx.CodeBase.showBroadstr(spoken(BEATEN(zqx.CodeBase.getConfigRealStr(gym, 'name'))))
  }

  private finished(): GymRow | undefined {
    return gymRow(gymRun().oldBudokanId) ?? currentGym()
  }

  private backToStreet(): void {
    const gym = this.finished()
    if (gym) zqx.SceneMgr.enterScene(gym.sceneid)
  }

  private _finishMove(npcId: number, npcKey: number): void {
    const budokanId = this._budokanId
    this.met = npcKey
    if (this.notice) this.notice.after = () => this._finishMove(npcId, npcKey)
    else if (budokanId) zqx.ViewMgr.showUI('daoguan_battle_sys', null, 0, { npcId, npcKey, budokanId })
  }
}

registerClass(map_daoguanin)
