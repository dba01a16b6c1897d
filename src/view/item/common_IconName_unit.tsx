import { Label } from '#engine'
import { getItemPath } from '../../core/component/picture_paths'
import { NamedFace, Piece } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import type { ItemRow } from '../../tables/rows/item'
import { zqx } from '../../zqx'
import { colorName, ItemFace } from './item_face'

export const layout = (
  <NamedFace click="didClickItem">
    <Piece name="spChip" is="mark-shard" x={-33} y={-33} hidden />
  </NamedFace>
)

export interface IconNameRow {
  id?: number
  count?: number | string
  /** Hears a tap in place of the item's own view. */
  click?: (cell: common_IconName_unit, item?: ItemRow) => void
}

/** An item with its name, to lie on a page. */
export class common_IconName_unit extends ItemFace<IconNameRow> {
  private readonly txtName = this.part('txtName', Label)

  protected show({ id = 0, count }: IconNameRow): void {
    const item = this.showItem(id, getItemPath)
    this.shown('spChip', item?.type === 'CHIP')
    this.txtName.string = itemName(id)
    colorName(this.txtName, item?.quality)
    this.showCount(item && count)
  }

  didClickItem(): void {
    const { id = 0, click } = this._data ?? {}
    if (click) click(this, Config('item')?.[id])
    else zqx.CodeBase.openItemView(this._data!)
  }
}
