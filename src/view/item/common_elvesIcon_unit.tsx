import { getCellHeadPath } from '../../core/component/picture_paths'
import { CellFace } from '../../core/kit'
import { Config } from '../../tables'
import { ItemFace } from './item_face'

export const layout = <CellFace click="didClickItem" />

export interface CreatureIconRow {
  cardId?: number
  click?: (cardId: number) => void
}

/** A creature's head, or an empty place. */
export class common_elvesIcon_unit extends ItemFace<CreatureIconRow> {
  protected show({ cardId = 0 }: CreatureIconRow): void {
    this.showPicture(getCellHeadPath(cardId), Config('card')?.[cardId]?.quality)
  }

  didClickItem(): void {
    const { cardId, click } = this._data ?? {}
    if (cardId) click?.(cardId)
  }
}
