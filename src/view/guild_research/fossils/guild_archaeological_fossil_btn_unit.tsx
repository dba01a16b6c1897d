import { Piece, Slot } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { SlotTab } from '../../common/slot_tab'
import { fossilPicture, suitName } from './suits'

export const layout = (
  <Slot iconName="spSuit" label="txtName" click="didClick" width={172}>
    <Piece name="spRed" is="dot" x={50} y={42} hidden />
  </Slot>
)

/** The tab of a suit of fossils. */
export class guild_archaeological_fossil_btn_unit extends SlotTab<number> {
  protected draw(type: number): void {
    this.caption(suitName(type))
    this.picture('spSuit', fossilPicture(`tab-${type}`))
    this.shown('spRed', zqx.DataMgr.getDataInst('Spirit').getSuitRedPoint(type))
  }
}
