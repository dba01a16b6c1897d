import { Label } from '#engine'
import { getCellHeadPath, getItemPath } from '../../core/component/picture_paths'
import { NamedFace, Piece } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { colorName, ItemFace } from './item_face'

export const layout = (
  <NamedFace click="didClickItem">
    <Piece name="spSP" is="mark-shard" x={-33} y={-33} hidden />
  </NamedFace>
)

export interface NamedIconRow {
  id?: number
  count?: number | string
  /** Hears a tap with the id of the creature, or of the one that the item is for. */
  click?: (cell: common_itemicon_name_unit, cardId?: number) => void
  /** Also shows a count of 0. */
  isShowCount?: boolean
  /** Without `click`, a tap tells more about the item. */
  isLookDes?: boolean
}

/** An item with its name, to lie on a page. */
export class common_itemicon_name_unit extends ItemFace<NamedIconRow> {
  private readonly txtName = this.part('txtName', Label)

  protected show(row: NamedIconRow): void {
    const { id = 0 } = row
    const item = this.showItem(id, pictureOf)
    const isShard = item?.type === 'CHIP'
    this.shown('spSP', isShard)
    this.txtName.string = itemName(id)
    colorName(this.txtName, item?.quality)
    this.showCount(item && (isShard ? `${row.count ?? ''}` : countOf(row)))
  }

  didClickItem(): void {
    const { id = 0, click, isLookDes } = this._data ?? {}
    if (click) click(this, Config('card')?.[id] ? id : Config('item')?.[id]?.effectvalue?.[1])
    else if (isLookDes) zqx.CodeBase.openItemView(this._data!)
  }
}

/** The head of the creature that the item is, or that a fragment's picture names. */
function pictureOf(id: number | string): string {
  const { type, icon = '' } = Config('item')?.[id] ?? {}
  return getCellHeadPath(type === 'CHIP' ? icon : id) ?? getItemPath(id)
}

function countOf({ count, isShowCount }: NamedIconRow): string {
  if (count) return `x${count}`
  return isShowCount ? `${count ?? ''}` : ''
}
