import { BaseComponent } from '../../../core/component/base_component'
import { Awakenings, Piece } from '../../../core/kit'

export const layout = (
  <node width={40} height={56}>
    <Piece name="ndFrame" is="radio-off" width={38} height={38} y={-6} />
    <Awakenings name="flame" size={52} />
  </node>
)

/** The place of one awakening; it burns once that is reached. */
export class elves_system_awakening_unit extends BaseComponent {
  initData(_index: number, { lit, possible }: { lit: boolean; possible: boolean }): void {
    this.shown('ndFrame', lit || possible)
    this.part('flame', Awakenings).show(Number(lit))
  }
}
