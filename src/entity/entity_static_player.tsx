import type { Urgency } from '#engine'
import { Config } from '../tables'
import { warnOnce } from '../tables/warn_once'
import { DOWN } from './entity_anim'
import { entity_newPlayer } from './entity_newPlayer'

export { layout } from './entity_newPlayer'

/** How creatures and trainers stand in views. */
const CREATURE = { _pathMid: 'card', _moveY: -50, _speed: 120, direction: 3 } as const
const TRAINER = { _pathMid: 'role', _moveY: -40, _speed: 80, direction: DOWN } as const

/** Seconds for which whoever stood there before may stay. On a good line the next one is there by then. */
const BRIEFLY = 0.15

/** The figure of a row of the table `image`. */
export class entity_static_player extends entity_newPlayer {
  private _isLoad = false
  private _imageId: number | string | undefined

  override onLoad(): void {
    super.onLoad()
    this._isLoad = true
  }

  protected override get urgency(): Urgency {
    return 'portrait'
  }

  /** The direction counts only before the figure is in the scene. */
  setRoleImage(
    imageId: number | string,
    animate?: boolean,
    isCard?: boolean,
    hideAnim = false,
    direction?: number,
    isBlack = false,
  ): void {
    this._imageId = imageId
    this._hideAnim = hideAnim
    this._isBlack = isBlack
    this._imageCfg = Config('image')?.[imageId]
    const stands = isCard ? CREATURE : TRAINER
    this._pathMid = stands._pathMid
    this._moveY = stands._moveY
    this._speed = stands._speed
    this._direct = direction ?? stands.direction
    if (this._imageCfg?.model) return this.setRolePath(this._imageCfg.model, animate)
    warnOnce('There is no model for the image', imageId)
    this._cardPath = undefined
    this.removeAnimaClips()
  }

  /** Without `animate` it stands still in a pose. */
  setRolePath(model: string, animate = false): void {
    this._stopRun = !animate
    this._cardPath = model
    if (!this._isLoad) return
    this.showModel()
    if (this.node.activeInHierarchy) this.scheduleOnce(this.clearLate, BRIEFLY)
    else this.clearLate()
  }

  getImageId(): number | string | undefined {
    return this._imageId
  }
}
