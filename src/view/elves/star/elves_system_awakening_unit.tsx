import { BaseComponent } from '../../../core/component/base_component'
import { Awakenings, Piece } from '../../../core/kit'

export const layout = (
  <node width={40} height={52}>
    <Piece name="ndFrame" is="radio-off" width={32} height={32} y={-7} />
    <Awakenings name="flame" size={42} y={-3} />
  </node>
)

/** The place of one awakening; it burns once that is reached. */
export class elves_system_awakening_unit extends BaseComponent {
  initData(_index: number, { lit, possible }: { lit: boolean; possible: boolean }): void {
    this.shown('ndFrame', lit || possible)
    this.part('flame', Awakenings).show(Number(lit))
  }
}
