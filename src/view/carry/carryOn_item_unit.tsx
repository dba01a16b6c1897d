import { BaseComponent } from '../../core/component/base_component'
import { CELL, Piece } from '../../core/kit'
import { GearCell, type GearEntry } from '../gear'

export const layout = (
  <node width={CELL} height={CELL}>
    <GearCell name="cell" />
    <Piece name="spAni" is="glow" width={190} height={190} hidden />
  </node>
)

/** A slot for a carried item. */
export class carryOn_item_unit extends BaseComponent {
  setData(slot: GearEntry): void {
    this.part('cell', GearCell).setData(slot)
  }

  /** The roulette's light. */
  mark(on: boolean): void {
    this.part('cell', GearCell).light(on)
    this.shown('spAni', on)
  }
}
