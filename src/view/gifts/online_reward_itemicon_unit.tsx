import { Label } from '#engine'
import { NamedFace } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { colorName, ItemFace } from '../item/item_face'

export const layout = <NamedFace click="didClickItem" dark />

export interface OnlineGift {
  id: number
  count: number
  /** The player has too little of it. */
  meet?: boolean
  /** A larger count. */
  isBig?: boolean
  /** Hears a tap in place of the item's own view. */
  click?: (cell: online_reward_itemicon_unit) => void
}

const BEST_FRAME = 7

/** One thing of an online gift, with its name. */
export class online_reward_itemicon_unit extends ItemFace<OnlineGift> {
  protected show({ id, count, meet, isBig }: OnlineGift): void {
    const { quality = 0 } = this.showItem(id) ?? {}
    this.kzvBg.index = Math.min(quality, BEST_FRAME)
    this.write('txtName', itemName(id))
    colorName(this.part('txtName', Label), quality, true)
    this.showCount(count, isBig ? 1.5 : 1)
    this.txtCount.node.color = textColor.onDark[meet ? 'short' : 'normal']
  }

  didClickItem(): void {
    if (this._data?.click) this._data.click(this)
    else if (this._data) zqx.CodeBase.openItemView(this._data)
  }
}
