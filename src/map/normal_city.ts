import { registerClass } from '#engine'
import { Proto_MAP, type Scene } from '../protocol'
import { zqx } from '../zqx'
import { map_otherpeo } from './map_otherpeo'

/** Seconds between two reports of where the role is. */
const REPORT = 0.5

const ENTER = 1
const LEAVE = 2
const MOVE = 3

/** A map on which the players see each other walk. */
export class normal_city extends map_otherpeo {
  private _reportTime = 0
  /** The role has moved since the last report. */
  private _isMoving = false

  override _initEvent(): void {
    super._initEvent()
    this.addStateLister(({ list }) => {
      for (const change of list) this._changePlayer(change)
    }, 'MsgRoleStateUpdate')
    // What was walked without a connection is told afterwards.
    this.addStateLister(() => {
      this._isMoving = true
    }, 'NetReconnected')
  }

  private _changePlayer({ opt, sceneId, role }: Scene.RoleState): void {
    // Until the map has its size, nobody can be placed.
    if (!this._mapSize.width || sceneId !== this.sceneId) return
    const figure = this._peoples.get(role.roleId)
    if (opt === ENTER && !figure) this._expect(role)
    else if (opt === LEAVE) this.cleanOther(role.roleId)
    else if (opt === MOVE && figure?.node.active) figure.moveTo({ x: role.x, y: role.y })
  }

  override update(dt: number): void {
    super.update(dt)
    this._updateMainRolePos(dt)
  }

  _updateMainRolePos(dt: number): void {
    const walks = this.roleWalks
    this._isMoving ||= walks
    if (!this._isMoving) return
    this._reportTime += dt
    if (this._reportTime < REPORT) return
    this._reportTime = 0
    this._isMoving = walks
    const at = this.getMainRolePos()
    if (!at) return
    const { x, y } = this.transformPosToZQXGrid(at)
    zqx.Net.request(Proto_MAP.Scene.MsgUpdatePositionReq, { sceneId: this.sceneId, x, y })
  }
}

registerClass(normal_city)
