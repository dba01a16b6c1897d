import { BaseComponent } from '../../../core/component/base_component'
import { type Amount, ItemCell, Piece } from '../../../core/kit'
import { common_itemicon_unit } from '../../item/common_itemicon_unit'

export const layout = (
  <node width={104} height={104}>
    <node name="ndLight" hidden>
      <Piece is="glow" width={260} height={260} />
      <Piece is="row-on" y={-2} width={130} height={134} />
    </node>
    <ItemCell name="ndItem" />
  </node>
)

/** A slot of the fate wheel. */
export class undergroundCity_fateWheel_unit extends BaseComponent {
  setData(prize: Amount): void {
    this.part('ndItem', common_itemicon_unit).setData(prize)
  }

  light(on: boolean): void {
    this.shown('ndLight', on)
    this.node.setScale(on ? 1.06 : 0.92)
  }
}
