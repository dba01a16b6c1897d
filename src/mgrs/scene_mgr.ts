import { type FingerEvent, guarded, host, Node, timers, type Vec2 } from '#engine'
import { host as page } from '../config'
import { FIRST_FIELD, globals, HOME_SCENE, SceneJs } from '../global'
import { AStar } from '../map/a_star'
import type { map_entity } from '../map/map_entity'
import { map_otherpeo } from '../map/map_otherpeo'
import { Proto_MAP, type Scene } from '../protocol'
import { Config } from '../tables'
import type { loading_map_sys } from '../view/map/loading_map_sys'
import { zqx } from '../zqx'
import { offerAgain } from './code_base/offer_again'
import { Errand } from './scene_mgr/errand'
import { Return } from './scene_mgr/saved_scene'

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

/** Seconds until a player without a map asks again. */
const PATIENCE = 5

/** What the player wants in the scene that is being entered. */
interface Purpose {
  sceneId?: number
  npcId?: number | undefined
  entered?: (() => void) | undefined
  cell?: readonly [x: number, y: number] | undefined
  toBoss?: boolean | undefined
}

/** Puts the player into scenes: asks the server, shows the new map behind a curtain, and fills it. */
export class SceneMgr {
  /** The cell where the role turns up on the next map. */
  bornPoint: Vec2 | undefined
  /** Taps move nobody, as long as a tutorial says so. */
  _stopClickMap = false
  /** The tutorial's walk to the first opponent has ended. */
  _moveEndFight = false

  private layer!: Node
  private _curMap: map_entity | undefined
  /** The map on its way, with the answer that began it. */
  private loading: { map?: map_entity; answer: Scene.MsgEnterSceneRsp } | undefined
  private answer: Scene.MsgEnterSceneRsp | undefined
  private purpose: Purpose = {}
  private readonly errand = new Errand()
  private readonly homecoming = new Return()
  /** Nothing is placed on a map before the main screen is ready. */
  private mainScreen: 'none' | 'opening' | 'ready' = 'none'

  initSceneMgr(layer: Node): void {
    this.layer = layer
    zqx.NewStore.addStateLister((answer) => this.hearScene(answer), 'MsgEnterSceneRsp')
    zqx.NewStore.addStateLister(() => this.homecoming.enterPass(), 'MsgCurPassDataRsp')
    zqx.NewStore.addStateLister((view) => view === MAIN && offerAgain(this.openMainScreen), 'viewFailed')
    layer.on('touch-start', () => {})
    layer.on('touch-end', (event) => this.tap(event))
  }

  // Entering

  /** `npcId`, `cell` and `toBoss`: where the role walks once it is there. */
  enterScene(
    sceneId: number,
    npcId?: number,
    entered?: () => void,
    cell?: readonly [x: number, y: number],
    toBoss?: boolean,
  ): void {
    this.purpose = { sceneId, npcId, entered, cell, toBoss }
    this.errand.forget()
    this._curMap?.stopMainRole()
    if (globals.firstloading) {
      globals.firstloading = false
      return this._enterScene(sceneId)
    }
    zqx.ViewMgr.showUI(
      CURTAIN,
      (curtain) => (curtain as loading_map_sys).setMapData(sceneId),
      0,
      undefined,
      false,
      true,
    )
  }

  /** Asks the server; its answer brings the map. */
  _enterScene(sceneId: number): void {
    this.errand.hideMarker()
    zqx.Net.request(Proto_MAP.Scene.MsgEnterSceneReq, { sceneId })
  }

  /** Back to the scene where the player was at the last logout. */
  enterSpeScene(saved: { id: number; x: number; y: number }): void {
    this.homecoming.start(saved)
  }

  /** The curtain has gone. Whoever was refused, or was there already, wants nothing of the next map. */
  curtainClosed(): void {
    if (this.loading) return
    this.bornPoint = undefined
    if (this._curMap?.mainRole) this.purpose = {}
  }

  private hearScene(answer: Scene.MsgEnterSceneRsp): void {
    if (!globals.gameSceneInit || this.loading) return
    if (answer.sceneId === this.getCurMapId()) return this.refresh(answer)
    globals.checkType = answer.sceneId === HOME_SCENE ? 1 : answer.sceneId === FIRST_FIELD ? 2 : 0
    if (answer.sceneId === HOME_SCENE) zqx.ViewMgr.closeUI('beastIsland_battle_sys')
    this.load(answer)
  }

  /** The scene is the same, but not who and what is there. */
  private refresh(answer: Scene.MsgEnterSceneRsp): void {
    this.answer = answer
    if (this.mainScreen !== 'ready' || !(this._curMap instanceof map_otherpeo)) return
    this._curMap._refreshPeoples(answer.roleList)
    this._curMap._refreshEvent(answer.eventList)
  }

  // Loading

  /** A map is on its way. */
  get isLoading(): boolean {
    return this.loading !== undefined
  }

  private load(answer: Scene.MsgEnterSceneRsp): void {
    const { sceneId } = answer
    this.dropMap(this._curMap)
    const group = Config('map')?.[sceneId]?.group
    const type = group === undefined ? undefined : SceneJs[group]
    if (!type) console.error(`${group} has no js name!!!!!!!!!!!!!!!!`)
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
    map.loadMaps(sceneId, (error) => (error ? this.fail(sceneId) : this.show(map)))
  }

  /** Without a map the player goes home, and wants nothing there. */
  private fail(sceneId: number): void {
    this.homecoming.stop()
    this.dropMap(this.loading?.map)
    this.loading = undefined
    this._curMap = undefined
    this.bornPoint = undefined
    this.purpose = {}
    if (sceneId !== HOME_SCENE) return this.goHome()
    timers.stop(this, this.goHome)
    offerAgain(this.goHome)
  }

  /** As often as it takes: the answer may be lost, or refused. */
  private readonly goHome = (): void => {
    if (this._curMap || this.loading || !globals.gameSceneInit) return
    this._enterScene(HOME_SCENE)
    timers.once(this, this.goHome, PATIENCE)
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
    if (this.bornPoint) map.mainRoleBorn = { ...this.bornPoint }
    const { entered } = this.purposeHere
    if (entered) guarded(`What was to happen in scene ${map.sceneId} failed`, entered)
    const [x, y] = map.mapConf?.bornpoint ?? [0, 0]
    map.bindCameraOnPos(map.transfromPosByZQXGrid(this.bornPoint ?? { x, y }))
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
    map.addMainRole(this.bornPoint && { ...this.bornPoint })
    map.addNpcs()
    this.bornPoint = undefined
    map.addMonsters?.()
    map.addMainMonster?.()
    if (map instanceof map_otherpeo) {
      map.addPeoples(answer?.roleList ?? [])
      map.addMapEvent(answer?.eventList ?? [])
    }
    const curtain = zqx.ViewMgr.getUIByName(CURTAIN)?.getComponent(CURTAIN)
    ;(curtain as loading_map_sys | undefined)?.setEndData()
    zqx.RPMgr.startCheck()
    if (globals.FirstLoadEnd) return
    globals.FirstLoadEnd = true
    zqx.Game.loadFinish()
    zqx.NewStore.triggerDesignListener('AUTO_POP_PAGE_EVENT')
  }

  /** Another scene may be wanted already. */
  private get purposeHere(): Purpose {
    return this.purpose.sceneId === this.getCurMapId() ? this.purpose : {}
  }

  /** The role stands on the map: now it walks where the player wanted it. */
  addMainRoleFinish(): void {
    const { npcId, cell, toBoss } = this.purposeHere
    if (this.purpose.sceneId === this.getCurMapId()) this.purpose = {}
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
    this.purpose.npcId = undefined
    map.didClickMap(map.node.fromWorld(finger.point), undefined, true)
  }

  // Walks with a purpose

  /** Who the role walks to, or will on the next map. */
  get _selectNPC(): number | undefined {
    return this.errand._selectNPC ?? this.purpose.npcId
  }
  selectNPC(npcId: number): void {
    this.errand.start(npcId)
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
      if (row) this._curMap?.addNpcSync(row)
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
    const [x, y] = Config('npc')?.[npcId]?.fakepoint ?? []
    if (x !== undefined && y !== undefined) this._curMap?.moveTo({ x, y }, arrived)
  }

  // The full reset

  setMainViewNull(): void {
    this.mainScreen = 'none'
  }
  cleanLastScene(): void {
    timers.stop(this, this.goHome)
    this.homecoming.stop()
    this.purpose = {}
    this.errand.forget()
  }
  leaveAllMap(): void {
    this.dropMap(this._curMap)
    this.dropMap(this.loading?.map)
    this._curMap = undefined
    this.loading = undefined
    this.bornPoint = undefined
  }
}
