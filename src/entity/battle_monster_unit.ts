import { globals } from '../global'
import { Config } from '../tables'
import { entity_base } from './entity_base'
import { StateMachine } from './state_machine'

/** The figure's direction for each of its own, from 1. */
const DIRECTIONS = [7, 4, 0, 5, 3]

/** A fighter that stands on a map like its other figures; every state shows the same clip. */
export class battle_monster_unit extends entity_base {
  readonly _stateMachine = new StateMachine({
    _free: () => this.play(),
    _move: () => this.play(),
    _attack: () => this.play(),
    _beattack: () => this.play(),
    _swim: () => this.play(),
    _relive: () => this.play(),
    _die: () => this.stopAnim(),
  })
  /** The folder of its kind. */
  _pathMid = 'role'
  private _cardPath: string | undefined

  /** A row of the table `image`. */
  setImage(imageId: number | string): void {
    const { location = [], scale, model, hideshadow } = Config('image')?.[imageId] ?? {}
    ;[this._posX = 0, this._posY = 0] = location
    this._hideShadow = !!hideshadow
    this._cardPath = model
    this.setAnimScale(scale || 100)
    this.play()
  }

  setDirection(direction: number): void {
    const facing = DIRECTIONS[direction - 1]
    if (facing !== undefined) this.updateDiretion(facing)
  }

  play(): void {
    if (this._cardPath) this.playAnima(`${globals.ResNetPath}${this._pathMid}/${this._cardPath}/`)
  }
}
