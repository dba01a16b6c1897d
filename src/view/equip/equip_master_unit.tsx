/*
 * One slot's tile with its item, name and a gauge of its level against the goal; without an item
 * it says that nothing is worn.
 */
import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Gauge } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { common_item_unit } from '../item/common_item_unit'
import type { Piece } from './piece'
import { SlotTile } from './stronge_tips_unit'

export const layout = (
  <SlotTile>
    <Gauge name="gauge" width={184} left={100} top={56} />
  </SlotTile>
)

const NOT_WORN = 1001652

/** How far a slot is on its way to the next tier of mastery. */
export class equip_master_unit extends BaseComponent {
  setData({ item, lv = 0, max = 0 }: { item?: Piece; lv?: number; max?: number }): void {
    this.part('ndItem', common_item_unit).setData({ item })
    // The gauge gets a maximum of 1 in place of 0, while the words keep the real numbers: an empty
    // slot reads "0/0", level 23 with goal 30 reads "23/30".
    this.part('gauge', Gauge).show(lv, max || 1, `${lv}/${max}`)
    if (item) zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
    else this.write('txtName', text(NOT_WORN))
  }
}
