/*
 * Lays the plots of a secret land on a walkable map and keeps them in step with the server's
 * answers. Once the main role stands there, `addMonsters` looks up the scene's row and starts
 * loading an entity for each of its points, numbered from 1. Each one received is filed in
 * `_gridObj` under that number. The messages in `CHANGES` then refresh the filed plots through
 * `plotAt`, and the effect methods find their targets in the same map.
 */
import { Node, registerClass, type Vec2 } from '#engine'
import { ZQX_GRID } from '../global'
import { curLand, plotAt, plotCorner } from '../mgrs/code_base/secret_land'
import { Config } from '../tables'
import type { Cell } from '../tables/columns'
import type { SecretPlotRow } from '../tables/rows/adventurelandmap'
import type { secret_land_unit } from '../view/secret/secret_land_unit'
import { zqx } from '../zqx'
import { normal_city } from './normal_city'

const CHANGES = [
  'MsgGridEventRsp',
  'MsgUseLandItemRsp',
  'MsgOpenGridRsp',
  'MsgLandZuvoBattleRsp',
  'MsgCurLandInfoRsp',
] as const
/** Animations of a teleport. */
const [VANISH, APPEAR] = [10062, 10063]

/** A secret land: plots that are opened one by one. */
export class map_secret extends normal_city {
  private _advMap: SecretPlotRow | undefined
  private readonly _gridObj = new Map<number, secret_land_unit>()

  override _initEvent(): void {
    super._initEvent()
    // The handler ignores what the message says and rereads the state of each plot, so one handler
    // serves them all.
    for (const name of CHANGES) this.addStateLister(() => this._refreshGrid(), name)
  }

  /** Not all plots lie there yet, so not all block the way. */
  get isPlacing(): boolean {
    return this.things.othersWait
  }

  /** Here one stands in the middle of a cell. */
  override transfromPosByZQXGrid(cell: Vec2): Vec2 {
    const { x, y } = super.transfromPosByZQXGrid(cell)
    // The parent gives the upper left corner of the cell, and y grows upwards. If a cell measured
    // 40, the corner (80, 200) would become (100, 180).
    return { x: x + ZQX_GRID / 2, y: y - ZQX_GRID / 2 }
  }

  /** The plots, which open the way, come later. */
  override leadsOn(): boolean {
    return true
  }

  override addSpriteAtMapLayer(cell: Vec2, show: boolean): void {
    if (show) this.marks.lead(this.getPosByMapTile(cell), { x: 0, y: 0 })
  }

  override didClickMap(point: Vec2, arrived?: () => void, showMark?: boolean): void {
    // A tap is dropped while plots still wait for their turn, because a way found now could lead
    // through one that does not block yet.
    if (!this.isPlacing) super.didClickMap(point, arrived, showMark)
  }

  override addMainRoleFinish(): void {
    // The design event of that name comes from other players too.
    this.mainRole?.node.on('move-step', (to, from) => {
      for (const plot of this._gridObj.values()) plot.hearStep(to, from)
    })
    zqx.ViewMgr.getUIJsByName('secret_map_sys')?.enterSceneFinish()
    this.addMonsters()
  }

  // The plots

  override addMonsters(): void {
    // This runs again with each refresh, so the row kept from the first success prevents a second
    // set of plots. As long as the current land is missing or belongs to another scene nothing is
    // kept, and a later message can try again.
    if (this._advMap || curLand()?.sceneId !== this.sceneId) return
    this._advMap = Config('adventurelandmap')?.[this.sceneId]
    if (!this._advMap) return console.error('The secret land has no plots in the scene', this.sceneId)
    for (const [index, cell] of this._advMap.point.entries()) this.addMonsterSync(cell, index + 1)
  }

  private addMonsterSync([x, y]: Cell, pos: number): void {
    zqx.EntityMgr.createAdvLand(plotAt(pos), (plot) =>
      this.receive(plot, () => {
        // An answer may have come while it was loading.
        plot.refreshData(plotAt(pos))
        // Filed before it is queued for the map, so a refresh also reaches a plot that is still
        // waiting to be placed.
        this._gridObj.set(pos, plot)
        // A plot is laid from its cell's corner, so this calls the parent's conversion; the
        // override above would shift it by half a cell.
        this.addOtherObject(plot, super.transfromPosByZQXGrid({ x, y }))
      }),
    )
  }

  private _refreshGrid(): void {
    // The land's data and the main role can come in either order, and whichever is last brings the
    // plots.
    if (this.mainRole) this.addMonsters()
    for (const [pos, plot] of this._gridObj) plot.refreshData(plotAt(pos))
  }

  // Effects

  _boomHor(x: number): void {
    for (const plot of this._gridObj.values()) plot.setPosX(x)
  }

  _boomVer(y: number): void {
    for (const plot of this._gridObj.values()) plot.setPosY(y)
  }

  _boomRange([width, height]: Cell, [x, y]: Cell): void {
    // The comparison is strict: a range of 2 by 1 around (5, 5) reaches columns 4 to 6, but only
    // row 5. Plots that have not loaded are passed over.
    for (const [index, [left, top]] of this._advMap?.point.entries() ?? [])
      if (Math.abs(left - x) < width && Math.abs(top - y) < height)
        this._gridObj.get(index + 1)?.addRangeAnim()
  }

  _gridAddAnim(pos: number): void {
    this._gridObj.get(pos)?.addKillAnim()
  }

  /** Plays an animation once over the trainer. */
  playOverRole(id: number, ended?: () => void): void {
    const role = this.mainRole
    if (!role) return
    const holder = new Node('effect')
    holder.y = 60
    holder.scale = 0.5
    role.node.addChild(holder)
    holder.addChild(
      zqx.ResMgr.createAnimById(id, 1, () => {
        holder.destroy()
        if (this.mainRole) ended?.()
      }),
    )
  }

  teleport(pos: number): void {
    const corner = plotCorner(this.sceneId, pos)
    if (!corner) return console.error('The secret land has no plot', pos)
    this.halt()
    // The role is moved only when the first animation has ended. It is halted again there, since a
    // tap may have started a new walk in the meantime.
    this.playOverRole(VANISH, () => {
      this.halt()
      this.mainRole?.setGridPos(corner)
      this.playOverRole(APPEAR)
    })
  }

  private halt(): void {
    zqx.NewStore.triggerDesignListener('stopRun')
    this.stopMainRole()
  }
}

registerClass(map_secret)
