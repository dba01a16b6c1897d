import type { Vec2 } from '#engine'
import { Piece } from '../core/kit'
import { globals } from '../global'
import type { ImageRow } from '../tables/rows/image'
import { zqx } from '../zqx'
import { DOWN } from './entity_anim'
import { entity_base } from './entity_base'
import { StateMachine } from './state_machine'
import { isNear, onTheWay } from './walk'

export const layout = (
  <node>
    <Piece name="icon_ty" is="shadow" scale={0.75} />
  </node>
)

/** A trainer or a creature as a figure for views; it can walk from point to point. */
export class entity_newPlayer extends entity_base {
  /** Pixels a second. */
  RUNSPEED = 130
  readonly _stateMachine = new StateMachine(this)
  /** The folder of its kind. */
  protected _pathMid: 'role' | 'card' = 'role'
  /** The model's own folder. */
  protected _cardPath: string | undefined
  protected _imageCfg: ImageRow | undefined
  /** Where it looks at first. */
  protected _direct: number | undefined
  private _path: Vec2[] | undefined
  private _pathCFunc: (() => void) | undefined
  private _nextStep: Vec2 | undefined

  override onLoad(): void {
    super.onLoad()
    this.updateDiretion(this._direct ?? DOWN, true)
    this.showModel()
  }

  /** Puts the model where its pictures want to be, and plays it. */
  protected showModel(): void {
    const { location: [x = 0, y = 0] = [], hideshadow, scale } = this._imageCfg ?? {}
    this._posX = x
    this._posY = y
    this._hideShadow = !!hideshadow
    this.setAnimScale(scale || 100)
    this.play()
  }

  play(): void {
    if (this._cardPath) this.playAnima(`${globals.ResNetPath}${this._pathMid}/${this._cardPath}/`)
  }

  /** Walks along points beside its own place; the callback comes after the last one. */
  moveByPath(points: Vec2[], arrived?: () => void): void {
    this._path = [...points]
    this._pathCFunc = arrived
    this.move()
  }

  stop(): void {
    this.free()
    this._path = undefined
    this._nextStep = undefined
    const arrived = this._pathCFunc
    this._pathCFunc = undefined
    arrived?.()
  }

  move(): void {
    if (this._stateMachine.state !== 'M') this._stateMachine.move()
  }
  free(): void {
    this._stateMachine.free()
  }
  _move(): void {
    this.play()
  }
  _free(): void {
    this.play()
  }

  override update(dt: number): void {
    if (this._stateMachine.state !== 'M') return
    const { position } = this.node
    if (!this._nextStep || isNear(position, this._nextStep)) {
      if (!this._path) return
      this._nextStep = this._path.shift()
      if (!this._nextStep) return this.stop()
      this.updateDiretion(zqx.CodeBase.calculateDirection(position, this._nextStep, true))
    }
    this.setPosition(onTheWay(position, this._nextStep, this.RUNSPEED * dt))
  }
}
