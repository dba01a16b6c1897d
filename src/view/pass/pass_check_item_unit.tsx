import { getCellHeadPath, getIconPath, getItemPath } from '../../core/component/picture_paths'
import { CELL, CellFace, CellMark, Piece } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openItem, openSpecies } from '../common/open_ways'
import { ItemFace } from '../item/item_face'

export const layout = (
  <node width={CELL} height={CELL}>
    <CellFace click="didClickItem">
      <CellMark name="ndGot" is="received" hidden />
      <Piece name="ndLock" is="lock" width={40} height={40} x={-34} y={34} hidden />
    </CellFace>
  </node>
)

export interface PassItem {
  id?: number | undefined
  /** A text is shown as it is. */
  count?: number | string | undefined
  lock?: boolean
  claimed?: boolean
}

/** In place of an item's id. */
export const PASS_EXP = -1
const EXP_QUALITY = 3
const TITLE_WAY = 257

function pictureOf(id: number): string {
  const item = Config('item')?.[id]
  return (item?.type === 'CHIP' && getCellHeadPath(item.icon ?? 0)) || getIconPath(id)
}

/** A reward, a goods, or experience of the pass. */
export class pass_check_item_unit extends ItemFace<PassItem> {
  protected show({ id, count, lock, claimed }: PassItem): void {
    if (id === PASS_EXP) this.showPicture(getItemPath('compass-2'), EXP_QUALITY)
    else this.showItem(id, (item) => pictureOf(Number(item)))
    this.showCount(typeof count === 'number' ? zqx.CodeBase.formatNumToBig(count) : count)
    this.shown('ndLock', lock)
    this.shown('ndGot', claimed)
  }

  didClickItem(): void {
    const id = this._data?.id ?? 0
    const item = Config('item')?.[id]
    if (!item) return
    if (item.type === 'CARD') openSpecies(id)
    else if (item.type === 'TITLEITEM') zqx.CodeBase.openDesignatedUI(TITLE_WAY, { id })
    else openItem({ id })
  }
}
