import { CellFace, Piece } from '../../core/kit'
import { zqx } from '../../zqx'
import { ItemFace } from '../item/item_face'

export const layout = (
  <CellFace click="didClickItem">
    <Piece name="spChip" is="mark-shard" x={-33} y={-33} />
    <Piece name="ndLock" is="lock" />
  </CellFace>
)

interface Loot {
  /** Without one the reward is not known yet, and `quality` gives its frame. */
  id?: number
  count?: number
  quality?: number
  click?: () => void
}

/** A reward of a boss, or the place for one. */
export class guildCopy_landItem_icon_unit extends ItemFace<Loot> {
  protected show({ id, count, quality }: Loot): void {
    const item = this.showItem(id)
    if (!item) this.showPicture(undefined, quality)
    this.showCount(item && count)
    this.shown('spChip', !item || item.type === 'CHIP')
    this.shown('ndLock', !item)
  }

  didClickItem(): void {
    const loot = this._data
    if (loot?.click) loot.click()
    else if (loot?.id) zqx.CodeBase.openItemView(loot)
  }
}
