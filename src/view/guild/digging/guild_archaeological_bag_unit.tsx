import { CellFace } from '../../../core/kit'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { ItemFace } from '../../item/item_face'

export const layout = <CellFace click="didClickItem" />

interface Held {
  id: number
  count: number
}

/** A thing in the guild bag. */
export class guild_archaeological_bag_unit extends ItemFace<Held> {
  protected show({ id, count }: Held): void {
    this.showCount(this.showItem(id) && count)
  }

  didClickItem(): void {
    const { id = 0, count } = this._data ?? {}
    const item = Config('item')?.[id]
    if (item && (item.isuse?.[0] ?? 0) > 0)
      zqx.ViewMgr.showUI('guild_archaeological_detail_pop', null, 0, { item: { ...item, id } }, true)
    else zqx.CodeBase.openItemView({ id, count })
  }
}
