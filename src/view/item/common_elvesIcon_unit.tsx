import { CreatureCell } from '../../core/kit'

export const layout = CreatureCell.layout({})

export interface CreatureIconRow {
  cardId?: number
  click?: (cardId: number) => void
}

/** A creature's head, or an empty place. */
export class common_elvesIcon_unit extends CreatureCell {
  initData(_index: number, row: CreatureIconRow): void {
    this.setData(row)
  }

  setData({ cardId, click }: CreatureIconRow): void {
    this.show(cardId, { tap: cardId && click ? () => click(cardId) : undefined })
  }
}
