import { CELL, CellFace, Piece } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { textColor } from '../../skin/look'
import { openActivityItem } from './activity_item'
import { ItemFace } from './item_face'

export const layout = (
  <node width={CELL} height={CELL}>
    <CellFace click="didClickItem">
      <Piece name="spChip" is="mark-shard" x={-33} y={-33} hidden />
    </CellFace>
  </node>
)

export interface ActivityItem {
  id?: number
  count?: number | string
  /** Holds over a shortened `count`. */
  rawCount?: number
  /** Writes what the player holds before the count. */
  isHave?: boolean
  /** The player has too little of it. */
  meet?: boolean
  /** The count's colour says whether the player holds as many. */
  upStar?: boolean
  /** A tap opens the pop-up, whatever the item is. */
  canLook?: boolean
}

const LONGEST = 100_000

/** A reward or a cost on an event's page. */
export class activity_itemicon_unit extends ItemFace<ActivityItem> {
  protected show({ id = 0, isHave, meet, upStar, ...row }: ActivityItem): void {
    const item = this.showItem(id)
    this.shown('spChip', item?.type === 'CHIP')
    if (!item) return this.showCount('')
    const count = Number(row.rawCount ?? row.count) || 0
    const amount = count > LONGEST ? `${count / 10_000}w` : count
    this.showCount(isHave ? `${heldOf(id)}/${count}` : `x${amount}`)
    const byBag = heldOf(id) < count ? 'short' : 'enough'
    this.txtCount.node.color = textColor.onDark[upStar ? byBag : meet ? 'short' : 'normal']
  }

  didClickItem(): void {
    if (this._data) openActivityItem(this._data)
  }
}
