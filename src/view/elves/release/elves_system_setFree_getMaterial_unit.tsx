import { type Amount, CellFace } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { ItemFace } from '../../item/item_face'

export const layout = <CellFace click="didClickItem" />

/** A kind of refund; it stands there pale while nothing of it comes back. */
export class elves_system_setFree_getMaterial_unit extends ItemFace<Amount> {
  protected show({ id, count }: Amount): void {
    this.showCount(this.showItem(id) && String(count))
    this.node.opacity = count > 0 ? 255 : 150
  }

  didClickItem(): void {
    zqx.CodeBase.openItemView({ id: this._data?.id })
  }
}
