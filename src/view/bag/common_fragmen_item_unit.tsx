import { getIconPath } from '../../core/component/picture_paths'
import { CellChosen, CellFace, Piece } from '../../core/kit'
import { globals } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openSpecies } from '../common/open_ways'
import { ItemFace } from '../item/item_face'
import { type Fragment, isOffered } from './wardrobe'

export const layout = (
  <CellFace click="didClick">
    <Piece name="spChip" is="mark-shard" x={-33} y={-33} hidden />
    <CellChosen name="ndSelect" hidden />
  </CellFace>
)

const COMPOSE = 23
const OUTFIT = 258

/** Any item as the price of something. */
interface PriceRow {
  id: number
  count: number | string
  /** A row of the table `color`. */
  txtColor?: number
  callback?: (row: PriceRow) => void
}

function pictureOf(id: number | string): string {
  const item = Config('item')?.[id]
  return item?.type === 'TITLEITEM' ? `${globals.ResNetPath}title/${item.icon}` : getIconPath(id)
}

/** Pieces of an outfit in their slot, an empty slot (-1), or any other item. */
export class common_fragmen_item_unit extends ItemFace<Fragment | PriceRow | -1> {
  protected show(row: Fragment | PriceRow | -1): void {
    const held = row === -1 ? undefined : row
    const item = this.showItem(held?.id, pictureOf)
    this.showCount(held?.count)
    if (held && 'txtColor' in held && held.txtColor) this.colorCount(held.txtColor)
    this.shown('spChip', item?.type === 'CHIP')
    this.shown('ndSelect', !!held && 'isSelect' in held && held.isSelect)
  }

  didClick(): void {
    const row = this._data
    if (!row || row === -1) return
    const { type, effecttype, effectvalue } = Config('item')?.[row.id] ?? {}
    if ('skinBag' in row) {
      row.callback(row)
      if (effecttype === 'WARDROBECHIP' && isOffered(row.fusionItem))
        zqx.CodeBase.openDesignatedUI(COMPOSE, { ...row })
    } else if (type === 'WARDROBE' || effecttype === 'WARDROBECHIP')
      zqx.CodeBase.openDesignatedUI(OUTFIT, { id: row.id })
    else if (type === 'CHIP') openSpecies(Number(effectvalue?.[1]))
    else row.callback?.(row)
  }
}
