import { BaseComponent } from '../core/component/base_component'
import { Pending } from '../core/component/pending'
import { Piece, pressable } from '../core/kit'
import { globals } from '../global'
import type { map_entity } from '../map/map_entity'
import { askForPassAgain, curPass, sceneOfPass } from '../mgrs/code_base/instance'
import { tell } from '../mgrs/code_base/say'
import { Proto_MAP } from '../protocol'
import { Config } from '../tables'
import type { Placed } from '../tables/rows/singleInstance'

const LOCKED = 1
const NO_KEY = 1003034

export const layout = (
  <node scale={0.5}>
    <node name="ndAll" y={36} width={120} height={120} use={pressable('didClickTestC')}>
      <Piece is="shadow" y={-42} width={110} height={40} />
      <Piece is="glow" width={190} height={190} />
      <sprite name="spBox" width={104} height={104} />
    </node>
  </node>
)

export const boxPicture = (id: number) => {
  const icon = Config('singleBox')?.[id]?.icon
  return icon && `${globals.ResNetPath}itemicon/${icon}`
}

/** A box or a key that lies in an instance until the trainer has walked to it. */
export class entity_singlebox extends BaseComponent {
  _mapCp: map_entity | undefined
  private readonly taking = new Pending(this, (how) => how === 'reconnected' && askForPassAgain())
  private kind = 0
  private index = 0
  private isKey = false

  setData({ id }: Placed, index: number, isKey: boolean): void {
    this.kind = id
    this.index = index
    this.isKey = isKey
  }

  override initWidget(): void {
    this.picture('spBox', boxPicture(this.kind))
    this.follow(this.showUntilTaken)
  }

  didClickTestC(): void {
    this._mapCp?.walkBeside(this.node.position, () => this.take())
  }

  setShow(show: boolean): boolean {
    this.shown('ndAll', show)
    return true
  }

  private showUntilTaken(): void {
    const scene = sceneOfPass(this._mapCp?.sceneId)
    this.node.active = !!scene && !scene[this.isKey ? 'boxKeyInfo' : 'boxInfo']?.[this.index]?.status
  }

  private take(): void {
    const pass = curPass()
    if (!pass || !this._mapCp || !this.node.active) return
    const { MsgPickBoxKeyReq, MsgOpenBoxReq } = Proto_MAP.SinglePass
    const where = { passId: pass.passId, sceneId: this._mapCp.sceneId }
    if (this.isKey) this.taking.ask(MsgPickBoxKeyReq, { ...where, keyIndex: this.index + 1 })
    else if (Config('singleBox')?.[this.kind]?.type === LOCKED && !pass.boxKeyNum) tell(NO_KEY)
    else this.taking.ask(MsgOpenBoxReq, { ...where, boxIndex: this.index + 1 })
  }
}
