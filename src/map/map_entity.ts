import { Node, type Vec2 } from '#engine'
import { orderAt } from '../entity/draw_order'
import type { entity_cityPlayer } from '../entity/entity_cityPlayer'
import type { entity_playerAction } from '../entity/entity_playerAction'
import { Config } from '../tables'
import { zqx } from '../zqx'
import type { MapLoaded } from './map_base'
import { map_grid } from './map_grid'
import type { MapRow, NpcRow } from './map_rows'
import { TapMarks } from './tap_marks'

declare module '../newStore' {
  interface DesignEvents {
    /** A team was chosen for the fights of a map. */
    map_team_update: number
    /** Whether all creatures of that team are down. */
    map_team_isAllDie: boolean
    /** A command of the player's ends what the role does by itself. */
    AutoRunClose: undefined
    /** A tap has sent the role somewhere. */
    stopRun: undefined
  }
}

/** What can stand on a map: an entity, or a record with its node. */
export interface MapThing {
  node: Node
  /** Its number on the map. */
  mapId?: number
  _mapCp?: map_entity | undefined
  /** Hides or shows what is far away. */
  setShow?(show: boolean): unknown
  /** Taken off the map by the tutorial; it stays hidden. */
  isCleaned?: boolean
  isMapEvent?: boolean
}

/** The small map of a mode's screen, which shows where the role is. */
export interface LitMap {
  setMainRolePos(position: Vec2): void
}

/** Layers from back to front. */
const LAYERS = { Shadow: 198, buildObj: 199, wayObj: 200, Obj: 201 } as const

/** How long the role stays where the player has sent it, in seconds. */
const REST = 5

/** Whoever comes without being somebody else is the player's own figure. */
const isOwn = (walker: entity_playerAction): walker is entity_cityPlayer => !walker.isOtherPar

/** A map with everything that stands and walks on it; one thing comes in each frame. Scenes and small maps extend it. */
export class map_entity extends map_grid {
  mapConf: MapRow | undefined
  /** Stays after the map was left. */
  sceneId = 0
  sceneGroup = 0
  sceneType: number | undefined

  mainRole: entity_cityPlayer | undefined
  /** Where the role arrived. */
  mainRoleBorn: Vec2 | undefined
  _litMap: LitMap | undefined
  /** Those who walk, by their number. */
  readonly _objects = new Map<number, entity_playerAction>()
  /** Everything else, by its number. */
  readonly _otherObjects = new Map<number, MapThing>()
  /** By the id of their row. */
  readonly _npcs = new Map<number, MapThing>()

  /** Taps move nobody. */
  _moveStop = false
  /** Those who walk stroll about by themselves. */
  _autoRun = false
  /** Seconds until the role strolls again. */
  _autoRunCd = 0
  _selectTeam: number | undefined
  _allDie = false

  private readonly layers = new Map<keyof typeof LAYERS, Node>()
  private _walkers: [walker: entity_playerAction, cell: Vec2 | undefined][] = []
  private _things: [thing: MapThing, place: Vec2, order: number | undefined, sorted: boolean][] = []
  private _walkerCount = 0
  private _thingCount = 0
  private _marks: TapMarks | undefined

  // What scenes add

  addMonsters?(): void
  addMainMonster?(): void
  /** A small map's own marks. */
  addLitUnit?(): void
  addMainRoleFinish(): void {}

  /** Store listeners. */
  _initEvent(): void {
    this.addStateLister((team) => {
      this._selectTeam = team
    }, 'map_team_update')
    this.addStateLister((down) => {
      this._allDie = down
    }, 'map_team_isAllDie')
  }

  override onLoad(): void {
    super.onLoad()
    this._initEvent()
  }

  loadMaps(sceneId: number, done: MapLoaded): void {
    const row = Config('map')?.[sceneId]
    if (!row) return done(new Error(`There is no scene ${sceneId}`))
    this.mapConf = row
    this.sceneId = sceneId
    this.sceneGroup = row.group
    this.sceneType = row.mapType
    this.addLayNd()
    this.setMap(row, done)
  }

  // Layers

  addLayNd(): void {
    for (const [name, order] of Object.entries(LAYERS) as [keyof typeof LAYERS, number][]) {
      if (this.layers.has(name)) continue
      const layer = new Node(name)
      this.node.addChild(layer, order)
      this.layers.set(name, layer)
    }
  }

  /** While a view covers the map, nobody moves. */
  hideMap(): void {
    for (const layer of this.layers.values()) layer.active = false
  }
  showMap(): void {
    for (const layer of this.layers.values()) layer.active = true
  }

  // Placing, one thing a frame

  /** Somebody who walks; without a cell they arrive where everybody does. */
  addObject(walker: entity_playerAction, cell?: Vec2): void {
    this._walkers.push([walker, cell])
  }

  /** `sorted` puts it among those who walk, in front of what stands higher; `order` is then its nickname. */
  addOtherObject(thing: MapThing | undefined, place: Vec2, order?: number, sorted = false): void {
    if (thing) this._things.push([thing, place, order, sorted])
  }

  override update(_dt: number): void {
    const walker = this._walkers.shift()
    if (walker) return this._placeWalker(...walker)
    const thing = this._things.shift()
    if (thing) this._placeThing(...thing)
  }

  private _placeWalker(walker: entity_playerAction, cell?: Vec2): void {
    if (!walker.isValid) return
    const [x, y] = this.mapConf?.bornpoint ?? [0, 0]
    walker._mapCp = this
    walker.mapId = ++this._walkerCount
    walker._autoRun = this._autoRun
    walker.setGridPos(cell ?? { x, y })
    this._objects.set(walker.mapId, walker)
    if (isOwn(walker)) this._takeMainRole(walker)
    this.layers.get('Obj')!.addChild(walker.node)
    if (isOwn(walker)) {
      zqx.SceneMgr.addMainRoleFinish()
      this.addMainRoleFinish()
    }
  }

  private _takeMainRole(role: entity_cityPlayer): void {
    this.mainRole = role
    role.isMainRole = true
    this.bindCameraOnNode(role.node)
    role.node.on('position', () => this._litMap?.setMainRolePos(role.node.position))
  }

  private _placeThing(thing: MapThing, { x, y }: Vec2, order: number | undefined, sorted: boolean): void {
    const { node } = thing
    if (!node.isValid) return
    thing._mapCp = this
    thing.mapId = ++this._thingCount
    node.setPosition(x, y)
    if (sorted) node._nickName = order
    this.layers.get(sorted ? 'Obj' : 'buildObj')!.addChild(node, sorted ? orderAt(y) : order)
    this._otherObjects.set(thing.mapId, thing)
  }

  addMainRole(cell?: Vec2): void {
    zqx.EntityMgr.createNewCityPlayer((role) => this.receive(role, () => this.addObject(role, cell)))
  }

  addNpcs(): void {
    for (const npc of Object.values(Config('npc') ?? {}))
      if (npc.map === this.sceneGroup) this.addNpcSync(npc)
  }

  addNpcSync(row: NpcRow): void {
    const [x, y] = row.location ?? []
    if (x === undefined || y === undefined) return
    zqx.EntityMgr.createNPC(row.id, (npc) =>
      this.receive(npc, () => {
        this.addOtherObject(npc, this.transfromPosByZQXGrid({ x, y }), row.id, true)
        this._npcs.set(row.id, npc)
      }),
    )
  }

  /** What arrives after the map has gone is not placed. */
  protected receive(thing: MapThing, place: () => void): void {
    if (this.isValid) place()
    else thing.node.destroy()
  }

  // Taking away

  /** Hides somebody for good. */
  cleanNpc(npcId: number): void {
    const npc = this._npcs.get(npcId)
    if (!npc) return
    npc.isCleaned = true
    npc.node.active = false
  }

  /** Ends somebody who walks. */
  cleanObj(mapId: number): void {
    this._objects.get(mapId)?.node.destroy()
    this._objects.delete(mapId)
  }

  /** Also what still waits for its place. */
  protected removeThings(fits: (thing: MapThing) => boolean): void {
    const gone = [...this._things.map(([thing]) => thing), ...this._otherObjects.values()].filter(fits)
    for (const { node } of gone) node.destroy()
    this._things = this._things.filter(([{ node }]) => node.isValid)
    for (const [mapId, { node }] of this._otherObjects) if (!node.isValid) this._otherObjects.delete(mapId)
  }

  /** Ends everything on the map. */
  leaveMap(): void {
    if (!this.sceneId) return
    this.node.stopAllActions()
    this.releaseCamera()
    this.removeAllListener()
    this.mainRole = undefined
    const waiting = [...this._walkers, ...this._things].map(([thing]) => thing)
    for (const { node } of [...this._objects.values(), ...this._otherObjects.values(), ...waiting])
      node.destroy()
    this.layers.get('Obj')?.clear()
    this._walkers = []
    this._things = []
    this._objects.clear()
    this._otherObjects.clear()
    this._npcs.clear()
    this.node.active = false
  }

  // Walking

  /** The cells to walk; nothing when one of them lies on the edge of the map or outside. */
  getPath(start: Vec2, goal: Vec2, ignoreBlocks?: boolean, showMark?: boolean): Vec2[] | undefined {
    if (!this.isAtMap(start) || !this.isAtMap(goal)) return undefined
    if (this.isGridBlock(goal)) console.log('getPath endPos is block', goal)
    if (showMark) this.addSpriteAtMapLayer(goal, true)
    return zqx.SceneMgr.getPath(start, goal, this.block, ignoreBlocks)
  }

  /** A tap: the role walks there, or marks show that it can't. */
  didClickMap(point: Vec2, arrived?: () => void, showMark?: boolean): void {
    if (!this.mainRole || this._moveStop) return
    this.cleanAutoRun()
    if (this.isBlock(point)) return this.marks.refuse(point)
    zqx.NewStore.triggerDesignListener('stopRun')
    this.moveToByPos(point, arrived, showMark)
  }

  moveTo(cell: Vec2, arrived?: () => void): void {
    this.mainRole?.moveTo(cell, arrived)
  }

  moveToByPos(point: Vec2, arrived?: () => void, showMark?: boolean): void {
    if (!this.mainRole) return
    this.cleanAutoRun()
    this.mainRole.moveTo(this.transformPosToZQXGrid(point), arrived, showMark)
  }

  /** Nothing that waits for its arrival happens. */
  stopMainRole(): void {
    this.mainRole?.forgetArrival()
    this.mainRole?.stop()
  }

  cleanAutoRun(): void {
    if (this.mainRole) this.mainRole._autoRun = false
    this._autoRunCd = REST
    zqx.NewStore.triggerDesignListener('AutoRunClose')
  }

  moveMainRoleToBorn(): void {
    const [x, y] = this.mapConf?.bornpoint ?? [0, 0]
    this.mainRole?.setGridPos({ x, y })
  }

  getMainRolePos(): Vec2 | undefined {
    return this.mainRole?.node.position
  }

  getMainRoleGrid(): Vec2 | undefined {
    const at = this.getMainRolePos()
    return at && this.transformPosToZQXGrid({ x: Math.round(at.x), y: Math.round(at.y) })
  }

  // Marks

  private get marks(): TapMarks {
    this._marks ??= new TapMarks(this.layers.get('wayObj')!)
    return this._marks
  }

  /** Marks the cell that the role walks to. */
  addSpriteAtMapLayer(cell: Vec2, show: boolean): void {
    if (show) this.addWayAnim(this.getPosByMapTile(cell))
  }
  addWayAnim(point: Vec2): void {
    this.marks.lead(point)
  }
  cleanAllWay(): void {
    this._marks?.clear()
    const large = zqx.ViewMgr.getUIByName('single_litmap_sys')?.getComponent('single_litmap_sys')
    if (large && 'cleanAllWay' in large && typeof large.cleanAllWay === 'function') large.cleanAllWay()
  }
}
