import type { Urgency, Vec2 } from '#engine'
import { globals } from '../global'
import type { map_entity } from '../map/map_entity'
import type { BaseType } from '../protocol'
import { zqx } from '../zqx'
import { entity_base } from './entity_base'
import { StateMachine } from './state_machine'
import { isNear, NEAR, onTheWay } from './walk'

declare module '#engine' {
  interface NodeEvents {
    /** Somebody sets out for a cell. */
    'move-step': [to: Vec2, from: Vec2 | undefined]
    'node-destroyed': []
    /** Tells who walks on this node where to go. */
    'move-to': [cell: Vec2, arrived?: () => void]
    'move-by-path': [cells: Vec2[]]
  }
}

declare module '../newStore' {
  interface DesignEvents {
    'move-step': { nowGrid: Vec2; lastGrid: Vec2 | undefined }
  }
}

const STROLL_SPEED = 90
const SHADED = 120
/** The step sound, and the seconds from one to the next. */
const STEP_SOUND = 1301
const STEP = 0.57

/** How a walker looks. */
export interface WalkerLook {
  animPath: string
  offsetX?: number | undefined
  offsetY?: number | undefined
  hideShadow?: unknown
  /** In percent. */
  scale?: number | undefined
}

/** What a figure shows of its trainer. */
export interface TrainerData {
  roleId?: number
  name?: string
  sex?: number
  head?: number
  title?: number
  wardrobe?: number
  /** The creatures that follow; the player's own are named by their uid. */
  follow?: readonly (number | BaseType.CardInfo)[]
}

/** Walks from cell to cell over a map. */
export class entity_playerAction extends entity_base {
  /** Map pixels a second. */
  RUNSPEED = 130
  /** A cell counts as reached from so many pixels, on each axis. */
  MoveStopRange = NEAR
  /** Walks through everything. */
  IgnoreBlockMove = false
  /** Strolls about while it has nothing to do. */
  _autoRun = false
  isMainRole = false
  _mapCp: map_entity | undefined
  mapId = 0
  /** The other player whose figure it is. */
  _roleData: TrainerData | undefined
  readonly _stateMachine = new StateMachine()

  protected _animFolder: string | undefined
  /** Where it stands, or will stand next. */
  protected _nowGrid: Vec2 | undefined
  private _path: Vec2[] | undefined
  private _pathCFunc: (() => void) | undefined
  private _cutOff: (() => void) | undefined
  /** The point that it walks to. Stopped on the way, it goes there first when it walks again. */
  private _nextStep: Vec2 | undefined
  private _soundTime = 0

  override onLoad(): void {
    super.onLoad()
    this.node.on('move-to', (cell, arrived) => this.moveTo(cell, arrived))
    this.node.on('move-by-path', (cells) => this.moveByPath(cells))
  }

  override cleanUp(): void {
    super.cleanUp()
    this.forgetArrival()
    this._mapCp?.cleanObj(this.mapId)
    this.node.emit('node-destroyed')
  }

  // Its look

  initAnimPath({ animPath, offsetX = 0, offsetY = 0, hideShadow, scale = 100 }: WalkerLook): void {
    this._animFolder = animPath
    this._posX = offsetX
    this._posY = offsetY
    this._hideShadow = !!hideShadow
    this.setAnimScale(scale)
    this.play()
  }

  protected override get urgency(): Urgency {
    return this.isMainRole ? 'player' : super.urgency
  }

  play(): void {
    if (this._animFolder) this.playAnima(`${globals.ResNetPath}role/${this._animFolder}/`)
  }

  /** Walkers look up, right, down or left. */
  override updateDiretion(direction: number, noPlay?: boolean, force?: boolean): void {
    super.updateDiretion(direction - (direction % 2), noPlay, force)
  }

  // Where it goes

  setGridPos(cell: Vec2): void {
    this._nextStep = undefined
    this._stepOn(cell)
    if (this._mapCp) this.setPosition(this._mapCp.transfromPosByZQXGrid(cell))
  }

  private _stepOn(cell: Vec2): void {
    this._nowGrid = cell
    const map = this._mapCp
    this.updateShadow(!!map?.isGridShadow(cell))
    if (map && !this.isMainRole) this.setShow(map.isNear(map.transfromPosByZQXGrid(cell)))
  }

  /** Things of the map hide who stands in their shadow. */
  updateShadow(inShadow: boolean): void {
    this.node.opacity = inShadow ? SHADED : 255
  }

  /**
   * `arrived` comes on arrival, or when there is no way. `cutOff` comes in its place when the map has no such cell,
   * another walk replaces this one, or the walker goes.
   */
  moveTo(goal: Vec2, arrived?: () => void, showMark?: boolean, cutOff?: () => void): void {
    this._path = undefined
    this.forgetArrival()
    if (!this._mapCp || !this._nowGrid) return arrived?.()
    const mark = this.isMainRole && showMark
    const path = this._mapCp.getPath(this._nowGrid, goal, this.IgnoreBlockMove, mark)
    if (!path) return cutOff?.()
    this._pathCFunc = arrived
    this._cutOff = cutOff
    this.moveByPath(path)
  }

  /** Straight from cell to cell. */
  moveByPath(cells: Vec2[]): void {
    this._path = [...cells]
    this.move()
  }

  /** Stands still now, as if it had arrived. */
  stop(): void {
    if (this.isMainRole) this._mapCp?.cleanAllWay()
    this.free()
    this._path = undefined
    const arrived = this._pathCFunc
    this._pathCFunc = undefined
    this._cutOff = undefined
    arrived?.()
  }

  /** Whether that is still to happen on arrival. */
  awaits(arrived: () => void): boolean {
    return this._pathCFunc === arrived
  }

  /** What was to happen on arrival does not. */
  forgetArrival(): void {
    const cutOff = this._cutOff
    this._pathCFunc = undefined
    this._cutOff = undefined
    cutOff?.()
  }

  move(): void {
    if (this._stateMachine.state !== 'M') this._stateMachine.move()
  }
  free(): void {
    this._stateMachine.free()
  }

  override update(dt: number): void {
    if (this._mapCp?.isHeld) return
    if (this._stateMachine.state === 'M') this._updateMoveStep(dt)
    if (this._autoRun && this._stateMachine.state === 'F') this._stroll()
  }

  private _updateMoveStep(dt: number): void {
    const { position } = this.node
    if (!this._nextStep || isNear(position, this._nextStep, this.MoveStopRange)) {
      const cell = this._path?.shift()
      if (!cell || !this._mapCp) return this.stop()
      this._nextStep = this._mapCp.transfromPosByZQXGrid(cell)
      this._announce(cell)
      // Who stands there already keeps looking where it did.
      if (!isNear(position, this._nextStep, 0))
        this.updateDiretion(zqx.CodeBase.calculateDirection(position, this._nextStep, true))
    }
    if (this.isMainRole) this._soundStep(dt)
    this.setPosition(onTheWay(position, this._nextStep, this.RUNSPEED * dt))
  }

  private _announce(nowGrid: Vec2): void {
    const lastGrid = this._nowGrid
    this._stepOn(nowGrid)
    this.node.emit('move-step', nowGrid, lastGrid)
    zqx.NewStore.triggerDesignListener('move-step', { nowGrid, lastGrid })
  }

  /** The time left counts on while it stands. */
  private _soundStep(dt: number): void {
    this._soundTime += dt
    if (this._soundTime < STEP) return
    this._soundTime = 0
    zqx.SoundMgr.playMusicByPath(STEP_SOUND)
  }

  private _stroll(): void {
    // Somebody may be talking to the player.
    if (!this._mapCp || !this._nowGrid || (this.isMainRole && globals.SHOWMASK)) return
    this.RUNSPEED = STROLL_SPEED
    this.moveTo(this._mapCp.calcRandomPos(this._nowGrid))
  }
}
