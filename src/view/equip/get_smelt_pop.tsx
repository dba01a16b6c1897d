import { Label } from '#engine'
import { zqx } from '../../zqx'
import { pieceLevel } from '../bag'
import { common_item_unit } from '../item/common_item_unit'
import { view_base } from '../view_base'
import { Offering } from './item_getEquip_pop'
import { type Piece, putOn } from './piece'

export const layout = <Offering close="close" />

/** Offers one piece for putting on, and stays until it is closed. */
export class get_smelt_pop extends view_base {
  private item!: Piece

  override initData({ item }: { item: Piece }): void {
    this.item = item
  }

  override initWidget(): void {
    const { item } = this
    this.part('ndItem', common_item_unit).setData({ item, count: pieceLevel(item), showUp: true })
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), item)
  }

  didClickWear(): void {
    putOn(this.item)
  }
}
