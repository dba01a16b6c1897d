/*
 * Draws one item of a cost and opens the matching screen at a tap. The item's table row, by type
 * and then by effect, decides which screen; types other than equipment and props open nothing.
 */
import { CellFace, heldAndNeeded } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { ItemFace } from '../item/item_face'

export const layout = <CellFace click="didClick" />

const [EQUIPMENT, DETAIL, CHOICE, COMPOSE] = [8, 9, 11, 12]
const [SHORT, ENOUGH] = [5, 9]

interface Needed {
  id: number
  count: number
  /** Set when the player has too few. */
  meet?: boolean
}

/** An item of a cost, with how many are held and needed. */
export class fit_currency_item_unit extends ItemFace<Needed> {
  protected show(needed: Needed): void {
    this.showItem(needed.id)
    this.showCount(heldAndNeeded(needed))
    this.colorCount(needed.meet ? SHORT : ENOUGH)
  }

  didClick(): void {
    const id = this._data?.id ?? 0
    const row = Config('item')?.[id]
    // `id` comes last, so it wins over one in the row.
    const item = { ...row, id }
    const { openDesignatedUI } = zqx.CodeBase
    // Equipment goes no further than the next line, as its type isn't PROP.
    if (row?.type === 'EQUIPMENT') openDesignatedUI(EQUIPMENT, { showUnderBtn: true, item })
    if (row?.type !== 'PROP') return
    // A chip's screen also gets the number held as `max`; the other two get the item alone.
    if (row.effecttype === 'CHIP') openDesignatedUI(COMPOSE, { max: heldOf(id), num: 1, item })
    else openDesignatedUI(row.effecttype === 'REWARD' ? CHOICE : DETAIL, { item })
  }
}
