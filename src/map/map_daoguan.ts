import { registerClass } from '#engine'
import { Pending } from '../core/component/pending'
import { perLogin } from '../lib/per_login'
import {
  currentGym,
  gymAfter,
  gymRow,
  gymRows,
  gymRun,
  leadsOn,
  NO_GYM_LEFT,
  noteGymRun,
  sweepRefusal,
  trainersLeft,
} from '../mgrs/code_base/gyms'
import { tell } from '../mgrs/code_base/say'
import { cellAt } from '../mgrs/code_base/scenes'
import { Proto_MAP } from '../protocol'
import type { GymRow } from '../tables/rows/pavilion'
import { zqx } from '../zqx'
import { map_entity } from './map_entity'
import { showTag } from './map_otherpeo'

const DOOR = 10023
const [WALK, RUN] = [130, 300]
/** Seconds at a door or in a swept gym, and before a change of street without a door. */
const [PAUSE, NO_DOOR] = [0.5, 1]

/** What the next street does by itself: `AutoEnter` walks on, with `AutoMoUp` as a sweep. */
const onward = perLogin(() => ({ AutoEnter: false, AutoMoUp: false }))

const flipSweep = () => zqx.ViewMgr.getUIJsByName('daoguan_map_sys')?.didClickMoup()

/** The server hasn't told yet how the last sweep has changed the player's way. */
const sweptStands = () =>
  gymRun().budokanId === zqx.Net.lastAsked(Proto_MAP.Budokan.MsgBudokanMopUpReq)?.budokanId &&
  trainersLeft() > 0

/** A street of gyms. Every tap leads to the gym that comes next; a sweep runs through those that were passed. */
export class map_daoguan extends map_entity {
  autoMoUp = false
  private readonly sweeping = new Pending(this, (how) => {
    if (how === 'refused') flipSweep()
  }).untilDiffers(sweptStands)

  override _initEvent(): void {
    super._initEvent()
    // A fight that went on after a reload was won outside its hall.
    zqx.Net.request(Proto_MAP.Budokan.MsgEnterBudokanReq)
    zqx.Net.request(Proto_MAP.Budokan.MsgGetAllPassBudokanIdReq)
    this.addStateLister(() => {
      if (sweptStands()) zqx.Net.request(Proto_MAP.Budokan.MsgEnterBudokanReq)
    }, 'MsgBudokanMopUpRsp')
  }

  override addMonsters(): void {
    const gyms = gymRows().filter(({ sceneid }) => sceneid === this.sceneId)
    for (const [index, gym] of gyms.entries()) this.addMonsterSync(gym, index)
  }

  private addMonsterSync(gym: GymRow, index: number): void {
    if (gym.nextdoor) {
      const door = zqx.ResMgr.createAnimById(DOOR)
      door.position = this.transfromPosByZQXGrid(cellAt(gym.nextdoor))
      door.setScale(0.65)
      this.things.layer('buildObj').addChild(door)
    }
    zqx.EntityMgr.createDaoguanBuild(gym, index, this.placeAt(gym.pos))
  }

  /** A gym of another street has no place here. */
  override addMainRole(): void {
    const run = gymRun()
    const gym = gymRow(run.newId || run.oldBudokanId || run.budokanId)
    noteGymRun({ newId: null })
    super.addMainRole(gym?.sceneid === this.sceneId ? { x: gym.pos[0], y: gym.pos[1] + 2 } : undefined)
  }

  override addMainRoleFinish(): void {
    this.mainRole?.node.on('position', () => this.clearPlates())
    const { AutoEnter, AutoMoUp } = onward
    onward.AutoEnter = onward.AutoMoUp = false
    if (gymRun().oldBudokanId) {
      noteGymRun({ oldBudokanId: null })
      this.didClickMap()
    }
    if (AutoEnter) this.scheduleOnce(AutoMoUp ? flipSweep : () => this.didClickMap(), PAUSE)
  }

  /** The trainer's name and title leave those free who hold the gyms. */
  private clearPlates(): void {
    const plates = [...this._otherObjects.values()].flatMap(({ nameTag }) =>
      nameTag?.activeInHierarchy ? nameTag.worldBox : [],
    )
    showTag(this.mainRole?.titleTag, plates, showTag(this.mainRole?.nameTag, plates))
  }

  override didClickMap(): void {
    const gym = currentGym()
    if (!this.mainRole || this.autoMoUp || !gym) return
    if (!leadsOn(gym)) return tell(NO_GYM_LEFT)
    noteGymRun({ oldBudokanId: null })
    this.walkTo(gym, () => this._finishMove(gym.litsceneid))
  }

  /** Also calls off a change of street that is about to come. */
  override stopMainRole(): void {
    this.unscheduleAll()
    if (this.mainRole) this.mainRole.node.active = true
    super.stopMainRole()
  }

  setMoupAuto(on: boolean): void {
    this.autoMoUp = on
    this.sweeping.end()
    this.stopMainRole()
    if (this.mainRole) this.mainRole.RUNSPEED = on ? RUN : WALK
    if (on) this._moveToMoUp()
    else onward.AutoEnter = onward.AutoMoUp = false
  }

  private _moveToMoUp(): void {
    if (!this.mainRole || !this.autoMoUp) return
    const gym = currentGym()
    const refusal = sweepRefusal(gym)
    if (gym && !refusal) return this.walkTo(gym, () => this._finishMoUpMove(gym))
    flipSweep()
    tell(refusal)
  }

  private _finishMoUpMove({ id }: GymRow): void {
    const { node } = this.mainRole!
    // An answer from before the sweep would take it back.
    const isKnown = !zqx.Net.requests.awaits(Proto_MAP.Budokan.MsgEnterBudokanReq)
    if (isKnown && id === gymRun().budokanId)
      this.sweeping.ask(Proto_MAP.Budokan.MsgBudokanMopUpReq, { budokanId: id })
    node.active = false
    this.scheduleOnce(() => {
      node.active = true
      this._moveToMoUp()
    }, PAUSE)
  }

  /** `arrived` comes only on this street; the way to another goes on there. */
  private walkTo(gym: GymRow, arrived: () => void): void {
    this.unscheduleAll()
    if (gym.sceneid === this.sceneId) return this.moveTo(cellAt(gym.pos), arrived)
    noteGymRun({ oldBudokanId: null })
    const cross = (after: number) => this.scheduleOnce(() => this._finishTp(gym.sceneid), after)
    const before = gymAfter(gym, -1)
    if (before?.sceneid === this.sceneId && before.nextdoor)
      this.moveTo(cellAt(before.nextdoor), () => cross(PAUSE))
    else cross(NO_DOOR)
  }

  private _finishTp(sceneId: number): void {
    onward.AutoEnter = true
    onward.AutoMoUp = this.autoMoUp
    zqx.SceneMgr.enterScene(sceneId)
  }

  private _finishMove(sceneId: number): void {
    zqx.SceneMgr.enterScene(sceneId)
  }
}

registerClass(map_daoguan)
