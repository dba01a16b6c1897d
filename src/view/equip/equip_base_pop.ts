import type { ItemUnitRow } from '../item/common_item_unit'
import { view_base } from '../view_base'
import { equip_masterAttr_unit } from './equip_masterAttr_unit'
import type { Line } from './lines'
import { fresh, type Piece } from './piece'
import { PieceHead } from './piece_head'

export interface OnePiece {
  item?: Piece
  /** It is not the player's, but shown among rewards. */
  outside?: boolean
}

/** The base of the windows about one piece; their part "head" is a `PieceHead`. They follow the store. */
export abstract class equip_base_pop extends view_base {
  private given: Piece = { id: 0 }
  protected outside = false

  override initData({ item = { id: 0 }, outside = false }: OnePiece = {}): void {
    this.given = item
    this.outside = outside
  }

  override initWidget(): void {
    this.follow(this.redraw)
  }

  protected get piece(): Piece {
    return fresh(this.given)
  }

  /** All but the head. */
  protected abstract draw(piece: Piece): void

  protected redraw(): void {
    this.showHead()
    this.draw(this.piece)
  }

  protected showHead(marks?: ItemUnitRow): void {
    this.part('head', PieceHead).show(this.piece, { outside: this.outside, ...marks })
  }

  /** Fills a list of `Lines`; an empty one takes no room. */
  protected showLines(part: string, lines: readonly Line[]): void {
    this.shown(part, lines.length > 0)
    this.list(part, equip_masterAttr_unit).showItem(lines)
  }
}
