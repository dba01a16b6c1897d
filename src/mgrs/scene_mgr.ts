import { type FingerEvent, guarded, host, Node, timers } from '#engine'
import { host as page } from '../config'
import { FIRST_FIELD, globals, HOME_SCENE, SceneJs } from '../global'
import { AStar } from '../map/a_star'
import type { map_entity } from '../map/map_entity'
import { map_otherpeo } from '../map/map_otherpeo'
import { amend, remove } from '../newReducers/forms'
import type { Scene } from '../protocol'
import { Config } from '../tables'
import type { loading_map_sys } from '../view/map/loading_map_sys'
import { zqx } from '../zqx'
import { LOADING_FAILED, offerAgain } from './code_base/offer_again'
import { tellInRed } from './code_base/say'
import { placeBefore, sceneKind } from './code_base/scenes'
import { Errand } from './scene_mgr/errand'
import { Homecoming } from './scene_mgr/homecoming'
import { Journey, type Wish } from './scene_mgr/journey'
import { RunEntry } from './scene_mgr/run_entry'

declare module '../zqx' {
  interface Managers {
    SceneMgr: SceneMgr
  }
}

declare module '../newStore' {
  interface DesignEvents {
    /** The first scene of a login stands: now views may open by themselves. */
    AUTO_POP_PAGE_EVENT: undefined
  }
}

// Every map registers its class.
import.meta.glob('../map/*.ts', { eager: true })

const MAP_SCALE = 2
const CURTAIN = 'loading_map_sys'
const MAIN = 'main_sys'
/** Below the views of the maps, which lie below all others. */
const MAIN_LAYER = -2

/** The first trainer and the first opponent of a new player. */
const STARTER_NPC = 17
const FIGHT_NPC = 18
const BOSS_WAY = 121
const FACING_UP = 1

/** What somebody else in the scene does. */
const [ENTER, LEAVE] = [1, 2]

/** Seconds until a player without a map asks again, as often as it takes: without an answer, and after a refusal. */
const [PATIENCE, PAUSE] = [10, 2]

/** Puts the player into scenes: asks the server, shows the new map behind a curtain, and fills it. */
export class SceneMgr {
  /** Taps move nobody, as long as a tutorial says so. */
  _stopClickMap = false
  /** The tutorial's walk to the first opponent has ended. */
  _moveEndFight = false

  private layer!: Node
  private _curMap: map_entity | undefined
  /** The map on its way, with the answer that began it. */
  private loading: { map?: map_entity; answer: Scene.MsgEnterSceneRsp } | undefined
  private answer: Scene.MsgEnterSceneRsp | undefined
  /** A map could not be had; the player hears of it when the curtain has gone. */
  private wasLost = false
  private readonly journey = new Journey(() => this.hearRefusal())
  private readonly errand = new Errand()
  private readonly homecoming = new Homecoming()
  readonly runEntry = new RunEntry()
  /** Nothing is placed on a map before the main screen is ready. */
  private mainScreen: 'none' | 'opening' | 'ready' = 'none'

  initSceneMgr(layer: Node): void {
    this.layer = layer
    zqx.NewStore.addStateLister((answer) => this.hearScene(answer), 'MsgEnterSceneRsp')
    this.hearNews()
    zqx.NewStore.addStateLister(() => this.homecoming.askAgain(), 'NetReconnected')
    zqx.NewStore.addStateLister((view) => view === MAIN && offerAgain(this.openMainScreen), 'viewFailed')
    layer.on('capture touch-start', ({ finger, target }) => {
      const map = this._curMap
      // The direction pad lies in the layer too.
      if (map && (target === layer || map.node.holds(target))) map.finger = finger
    })
    layer.on('touch-end', (event) => this.tap(event))
  }

  // Entering

  enterScene(sceneId: number, wish: Omit<Wish, 'sceneId'> = {}): void {
    this.journey.wish = { ...wish, sceneId }
    this.errand.forget()
    this._curMap?.stopMainRole()
    if (globals.firstloading) {
      globals.firstloading = false
      return this._enterScene(sceneId)
    }
    // Until the curtain is there, another scene may be wanted.
    this.useCurtain((curtain) => curtain.setMapData(this.journey.wish?.sceneId ?? sceneId))
  }

  /** Asks the server; its answer brings the map. */
  _enterScene(sceneId: number): void {
    this.errand.hideMarker()
    this.journey.ask(sceneId)
    if (!this._curMap) timers.once(this, this.goHome, PATIENCE)
  }

  /** Back to the scene where the player was at the last logout. */
  enterSpeScene(saved: { id: number; x: number; y: number }): void {
    this.homecoming.start(saved)
  }

  private useCurtain(use: (curtain: loading_map_sys) => void): void {
    zqx.ViewMgr.showUI(CURTAIN, (curtain) => use(curtain as loading_map_sys), 0, undefined, false, true)
  }

  private liftCurtain(): void {
    const curtain = zqx.ViewMgr.getUIByName(CURTAIN)?.getComponent(CURTAIN)
    ;(curtain as loading_map_sys | undefined)?.setEndData()
  }

  private hearScene(answer: Scene.MsgEnterSceneRsp): void {
    if (globals.gameSceneInit && this.journey.hear(answer)) this.follow(answer)
  }

  /** Keeps the answer as the scene is now: the map may be filled from it much later. */
  private hearNews(): void {
    const { journey } = this
    zqx.NewStore.addStateLister(({ list }) => {
      for (const { opt, sceneId, role } of list) {
        if (journey.place?.sceneId !== sceneId) continue
        const { roleList } = journey.place
        if (opt === LEAVE) remove(roleList, role, 'roleId')
        else if (opt === ENTER || roleList.some(({ roleId }) => roleId === role.roleId))
          amend(roleList, role, role, 'roleId')
      }
    }, 'MsgRoleStateUpdate')
    zqx.NewStore.addStateLister(({ sceneId, list }) => {
      if (journey.place?.sceneId === sceneId) journey.place.eventList = list
    }, 'MsgMapEventUpdate')
    zqx.NewStore.addStateLister(({ event }) => {
      // In place: a figure that waits beneath a battle reads it when it comes.
      const known = journey.place?.eventList.find(({ key }) => key === event.key)
      if (known) Object.assign(known, event)
    }, 'MsgMapOneEventUpdate')
  }

  /** The trainer stays where the server last had them. */
  private hearRefusal(): void {
    const { place } = this.journey
    if (place && place !== this.answer) this.follow(place)
    else if (!this._curMap) timers.once(this, this.goHome, PAUSE)
    if (this.hasMap) this.liftCurtain()
  }

  private follow(answer: Scene.MsgEnterSceneRsp): void {
    const { sceneId } = answer
    if (this.loading?.answer.sceneId === sceneId) this.loading.answer = answer
    else if (this.loading || sceneId !== this.getCurMapId()) this.load(answer)
    else this.refresh(answer)
  }

  /** The scene is the same, but not who and what is there. */
  private refresh(answer: Scene.MsgEnterSceneRsp): void {
    this.answer = answer
    if (this.mainScreen !== 'ready') return
    if (this._curMap instanceof map_otherpeo) {
      this._curMap._refreshPeoples(answer.roleList)
      this._curMap._refreshEvent(answer.eventList)
    }
    this.liftCurtain()
    const wish = this._curMap?.mainRole && this.journey.wishIn(answer.sceneId)
    if (!wish) return
    this.callBack(wish)
    this.addMainRoleFinish()
  }

  // Where the player is

  /** The files of a map are on their way. */
  get isLoading(): boolean {
    return this.loading !== undefined
  }

  /** There is a map to be seen. */
  get hasMap(): boolean {
    return !!this._curMap && !this.loading
  }

  /** Another scene is wanted, or on its way. */
  get isLeaving(): boolean {
    const { wish, isDue } = this.journey
    return isDue || this.isLoading || (!!wish && wish.sceneId !== this.getCurMapId())
  }

  /** The player has gone nowhere since that map was there. Each scene brings a new one. */
  isStillOn(map: map_entity | undefined): boolean {
    return map === this._curMap && !this.isLeaving
  }

  /** The player is there, and no other scene is on its way. */
  isIn(sceneId: number): boolean {
    return this.hasMap && !this.journey.isDue && sceneId === this.getCurMapId()
  }

  /** The curtain has gone. Whoever was there already wants nothing of the next map. */
  curtainClosed(): void {
    const { wish } = this.journey
    if (wish && this._curMap?.mainRole && this.isIn(wish.sceneId)) this.journey.wish = undefined
    if (this.wasLost) tellInRed(LOADING_FAILED)
    this.wasLost = false
  }

  // Loading

  private load(answer: Scene.MsgEnterSceneRsp): void {
    const { sceneId } = answer
    globals.checkType = sceneId === HOME_SCENE ? 1 : sceneId === FIRST_FIELD ? 2 : 0
    if (sceneId === HOME_SCENE) zqx.ViewMgr.closeUI('beastIsland_battle_sys')
    this.dropMap(this._curMap)
    this.dropMap(this.loading?.map)
    const kind = sceneKind(sceneId)
    const type = SceneJs[kind]
    if (!type) console.error(`${kind} has no js name!!!!!!!!!!!!!!!!`)
    let map: map_entity | undefined
    try {
      map = type ? (new Node(`map_${sceneId}`).addComponent(type) as map_entity) : undefined
    } catch (error) {
      console.error(`The scene ${sceneId} has no map of its kind, ${type}`, error)
    }
    this.loading = map ? { map, answer } : { answer }
    if (!map) return this.fail(sceneId)
    map._mapScale = MAP_SCALE
    this.layer.setScale(MAP_SCALE, MAP_SCALE)
    this.layer.addChild(map.node, 1)
    // The login has its own.
    if (globals.FirstLoadEnd) this.useCurtain((curtain) => curtain.cover(sceneId))
    map.loadMaps(sceneId, (error) => (error ? this.fail(sceneId) : this.show(map)))
  }

  /** Without a map the player goes home, unless another scene is on its way. */
  private fail(sceneId: number): void {
    this.homecoming.stop()
    this.dropMap(this.loading?.map)
    this.loading = undefined
    this._curMap = undefined
    this.journey.leave(sceneId)
    if (this.journey.isDue) return
    if (sceneId !== HOME_SCENE) {
      // The login has no curtain.
      this.wasLost = globals.FirstLoadEnd
      return this.goHome()
    }
    timers.stop(this, this.goHome)
    offerAgain(this.goHome)
  }

  private readonly goHome = (): void => {
    if (!this._curMap && !this.loading && globals.gameSceneInit) this._enterScene(HOME_SCENE)
  }

  private dropMap(map: map_entity | undefined): void {
    if (!map?.isValid) return
    map.leaveMap()
    map.node.destroy()
  }

  private show(map: map_entity): void {
    this.homecoming.stop()
    this.answer = this.loading?.answer
    this.loading = undefined
    this._stopClickMap = false
    this._curMap = map
    zqx.ViewMgr.toggleMain()
    const wish = this.journey.wishIn(map.sceneId)
    const born = wish?.born
    if (born) map.mainRoleBorn = { ...born }
    if (wish) this.callBack(wish)
    const [x, y] = map.mapConf?.bornpoint ?? [0, 0]
    map.bindCameraOnPos(map.transfromPosByZQXGrid(born ?? { x, y }))
    if (this.mainScreen === 'none') {
      this.mainScreen = 'opening'
      return this.openMainScreen()
    }
    zqx.CodeBase.getMainSys()?.updateMapId(map.sceneId)
    if (this.mainScreen === 'ready') this.fill()
  }

  /** The first map of a login brings the main screen, which then has the map filled. */
  private readonly openMainScreen = (): void => {
    if (this.mainScreen !== 'opening') return
    zqx.ViewMgr.showUI(
      MAIN,
      () => {
        setTimeout(() => page.addPointLog?.(50), 100)
        zqx.CodeBase.getMainSys()?.updateMapId(this.getCurMapId())
      },
      MAIN_LAYER,
      undefined,
      true,
    )
  }

  loadMainUIEnd(): void {
    this.mainScreen = 'ready'
    if (!this.loading) this.fill()
  }

  private fill(): void {
    const { _curMap: map, answer } = this
    if (!map) return
    map.addMainRole(map.mainRoleBorn && { ...map.mainRoleBorn })
    map.addNpcs()
    map.addMonsters?.()
    map.addMainMonster?.()
    if (map instanceof map_otherpeo) {
      map.addPeoples(answer?.roleList ?? [])
      map._refreshEvent(answer?.eventList)
    }
    if (!this.journey.isDue) this.liftCurtain()
    zqx.RPMgr.startCheck()
    if (globals.FirstLoadEnd) return
    globals.FirstLoadEnd = true
    zqx.Game.loadFinish()
    zqx.NewStore.triggerDesignListener('AUTO_POP_PAGE_EVENT')
  }

  private callBack({ sceneId, entered }: Wish): void {
    if (entered) guarded(`What was to happen in scene ${sceneId} failed`, entered)
  }

  /** The role stands on the map: now it walks where the player wanted it. */
  addMainRoleFinish(): void {
    const wish = this.journey.wishIn(this.getCurMapId())
    if (!wish) return
    this.journey.wish = undefined
    const { npcId, cell, toBoss } = wish
    if (npcId !== undefined) this.selectNPC(npcId)
    if (cell) this._curMap?.moveTo({ x: cell[0], y: cell[1] })
    if (toBoss) this.selectMainBoss()
  }

  // The map that is there

  getCurMap(): map_entity | undefined {
    return this._curMap
  }
  getCurMapId(): number {
    return this._curMap?.sceneId ?? 0
  }

  getPath: AStar['getPath'] = (...way) => this.layer.getComponent(AStar)?.getPath(...way)

  private tap({ finger }: FingerEvent): void {
    const map = this._curMap
    if (!map?.isValid || this.loading || this._stopClickMap) return
    if (finger.id !== 0 && host().system !== 'iOS') return
    map.cleanAllWay()
    this.errand.forget()
    if (this.journey.wish) this.journey.wish.npcId = undefined
    map.didClickMap(map.node.fromWorld(finger.point), undefined, true)
  }

  // Walks with a purpose

  /** Who the role walks to, or will on the next map. */
  get _selectNPC(): number | undefined {
    return this.errand._selectNPC ?? this.journey.wish?.npcId
  }
  selectNPC(npcId: number): void {
    if (this.hasMap && this.journey.isDue) this.stay()
    this.errand.start(npcId)
  }

  /** Another scene was asked for, but now the player wants something here. */
  private stay(): void {
    this.journey.wish = undefined
    this.journey.ask(this.getCurMapId())
  }

  selectMainBoss(): void {
    const [x, y] = Config('boss')?.[1]?.point ?? []
    if (x === undefined || y === undefined) return
    this._curMap?.moveTo({ x, y }, () => zqx.CodeBase.openDesignatedUI(BOSS_WAY))
  }

  // The first steps of a new player

  addGuideNpc(): void {
    this._stopClickMap = true
    for (const id of [STARTER_NPC, FIGHT_NPC]) {
      const row = Config('npc')?.[id]
      if (row && !this._curMap?._npcs.has(id)) this._curMap?.addNpcSync(row)
    }
  }
  cleanGuideNpc(): void {
    this._stopClickMap = false
    for (const id of [STARTER_NPC, FIGHT_NPC]) this._curMap?.cleanNpc(id)
  }
  moveSelectNpc(): void {
    this.walkTo(STARTER_NPC, () => zqx.ViewMgr.showUI('select_partner_sys'))
  }
  moveFightNpc(): void {
    this._moveEndFight = false
    this.walkTo(FIGHT_NPC, () => {
      this._curMap?.mainRole?.updateDiretion(FACING_UP)
      this._moveEndFight = true
    })
  }
  private walkTo(npcId: number, arrived: () => void): void {
    const row = Config('npc')?.[npcId]
    const place = row && placeBefore(row)
    if (place) this._curMap?.moveTo(place, arrived)
  }

  // The full reset

  setMainViewNull(): void {
    this.mainScreen = 'none'
  }
  cleanLastScene(): void {
    timers.stop(this, this.goHome)
    this.homecoming.stop()
    this.journey.forget()
    this.errand.forget()
    this.runEntry.forget()
    this.wasLost = false
  }
  leaveAllMap(): void {
    this.dropMap(this._curMap)
    this.dropMap(this.loading?.map)
    this._curMap = undefined
    this.loading = undefined
  }
}
