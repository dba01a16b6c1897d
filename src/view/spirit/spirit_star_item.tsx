import { BaseComponent } from '../../core/component/base_component'
import { Piece } from '../../core/kit'

export const layout = (
  <node width={38} height={40}>
    <Piece name="big" is="star-red" width={40} height={40} />
    <Piece name="small" is="star-gold" width={34} height={34} />
  </node>
)

/** A star of a creature; a big one stands for five. */
export class spirit_star_item extends BaseComponent {
  initData(_index: number, { big }: { big: boolean }): void {
    this.shown('big', big)
    this.shown('small', !big)
  }
}
