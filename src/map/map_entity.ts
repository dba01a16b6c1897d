import type { Finger, Node, Vec2 } from '#engine'
import type { entity_cityPlayer } from '../entity/entity_cityPlayer'
import type { entity_playerAction } from '../entity/entity_playerAction'
import { Config } from '../tables'
import type { Cell } from '../tables/columns'
import type { MapRow } from '../tables/rows/map'
import type { NpcRow } from '../tables/rows/npc'
import { zqx } from '../zqx'
import type { MapLoaded } from './map_base'
import { map_grid } from './map_grid'
import { type MapThing, MapThings } from './map_things'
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

/** The small map of a mode's screen, which shows where the role is. */
export interface LitMap {
  setMainRolePos(position: Vec2): void
}

/** How long the role stays where the player has sent it, in seconds. */
const REST = 5

/** A map with everything that stands and walks on it. Scenes and small maps extend it. */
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
  protected readonly things = new MapThings(this)
  /** Those who walk, and everything else, by their numbers. */
  readonly _objects = this.things.walkers
  readonly _otherObjects = this.things.others
  /** By the id of their row. */
  readonly _npcs = new Map<number, MapThing>()

  /** Taps move nobody. */
  _moveStop = false
  /** Those who walk stroll about by themselves. */
  _autoRun = false
  /** Seconds until the role strolls again. */
  _autoRunCd = 0
  /** The finger that touched the map or something on it last. */
  finger: Finger | undefined
  _selectTeam: number | undefined
  _allDie = false

  private _marks: TapMarks | undefined

  // What scenes add

  addMonsters?(): void
  addMainMonster?(): void
  /** A small map's own marks. */
  addLitUnit?(): void
  /** The same when it is enlarged, where they differ. */
  addBigUnit?(): void
  addMainRoleFinish(): void {}
  /** For the guide: leads the role to the nearest wild creature, and is that creature once she is there. */
  walkToCreature?(): void
  creatureBeside?(): Node | undefined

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

  override cleanUp(): void {
    super.cleanUp()
    this.things.clear()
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

  addLayNd(): void {
    this.things.addLayers()
  }

  /** While a view covers the map, nobody moves. */
  hideMap(): void {
    this.things.show(false)
  }
  showMap(): void {
    this.things.show(true)
  }

  /** Where people stroll about, nobody moves under a finger, so that it meets what it was put on. */
  get isHeld(): boolean {
    return this._autoRun && !!this.finger?.isDown
  }

  /** Whether who stands there is in sight, or soon may be. */
  isNear(_point: Vec2): boolean {
    return true
  }

  // Placing

  override update(_dt: number): void {
    this.things.placeNext()
  }

  /** Somebody who walks; without a cell they arrive where everybody does. */
  addObject(walker: entity_playerAction, cell?: Vec2): void {
    this.things.addWalker(walker, cell ?? this.bornCell)
  }

  /** `sorted` puts it among those who walk, in front of what stands higher; `order` is then its nickname. */
  addOtherObject(thing: MapThing | undefined, place: Vec2, order?: number, sorted = false): void {
    if (thing) this.things.addOther(thing, place, order, sorted)
  }

  private get bornCell(): Vec2 {
    const [x, y] = this.mapConf?.bornpoint ?? [0, 0]
    return { x, y }
  }

  /** That cell; where everybody arrives when nobody could walk on from it. */
  protected placeFor(cell?: Vec2): Vec2 {
    return cell && this.leadsOn(cell) ? cell : this.bornCell
  }

  /** The player's own figure. */
  addMainRole(cell?: Vec2): void {
    zqx.EntityMgr.createNewCityPlayer((role) =>
      this.receive(role, () => {
        role.isMainRole = true
        this.things.addWalker(role, this.placeFor(cell), () => this._takeMainRole(role))
      }),
    )
  }

  private _takeMainRole(role: entity_cityPlayer): void {
    this.mainRole = role
    this.bindCameraOnNode(role.node)
    role.node.on('position', () => this._litMap?.setMainRolePos(role.node.position))
    zqx.SceneMgr.addMainRoleFinish()
    this.addMainRoleFinish()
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

  /** The callback for an entity that is being made: it comes to stand on that cell. */
  protected placeAt([x, y]: Cell, sorted = false): (thing: MapThing) => void {
    const place = this.transfromPosByZQXGrid({ x, y })
    return (thing) => this.receive(thing, () => this.addOtherObject(thing, place, undefined, sorted))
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

  /** Ends everything on the map. */
  leaveMap(): void {
    if (!this.sceneId) return
    this.node.stopAllActions()
    this.releaseCamera()
    this.removeAllListener()
    this.mainRole = undefined
    this.things.clear()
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

  /** The role walks up to what lies at that point, and stops beside it. */
  walkBeside(point: Vec2, arrived?: () => void): void {
    const from = this.getMainRoleGrid()
    if (!from) return
    const cell = this.cellBeside(this.transformPosToZQXGrid(point), from)
    this.moveToByPos(this.transfromPosByZQXGrid(cell), arrived)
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
    this.mainRole?.setGridPos(this.bornCell)
  }

  getMainRolePos(): Vec2 | undefined {
    return this.mainRole?.node.position
  }

  getMainRoleGrid(): Vec2 | undefined {
    const at = this.getMainRolePos()
    return at && this.transformPosToZQXGrid({ x: Math.round(at.x), y: Math.round(at.y) })
  }

  // Marks

  protected get marks(): TapMarks {
    this._marks ??= new TapMarks(this.things.layer('wayObj'))
    return this._marks
  }

  /** Marks the cell that the role walks to. */
  addSpriteAtMapLayer(cell: Vec2, show: boolean): void {
    if (show) this.addWayAnim(this.getPosByMapTile(cell))
  }
  addWayAnim(point: Vec2): void {
    this.marks.lead(point)
  }
  cleanMarks(): void {
    this._marks?.clear()
  }
  /** Those on the large map too. */
  cleanAllWay(): void {
    this.cleanMarks()
    zqx.ViewMgr.getUIJsByName('single_litmap_sys')?.cleanAllWay()
  }
}
