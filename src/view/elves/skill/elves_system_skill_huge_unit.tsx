import { ChoiceCell } from '../../../core/component/choice'
import { getItemPath } from '../../../core/component/picture_paths'
import { SpriteList } from '../../../core/component/sprite_list'
import { CELL, CellChosen, CellFace, levelText, Piece, Txt } from '../../../core/kit'
import { Config } from '../../../tables'
import { type BookItem, isPiece, levelOfBook } from './books'

const WORN = 1001865

export const layout = (
  <node width={CELL + 12} height={CELL + 16}>
    <CellFace click="didClick">
      <Piece name="ndPiece" is="mark-shard" x={-33} y={-33} />
      <Txt name="txtWorn" text={WORN} as="badge" role="stressed" dark x={-14} y={36} />
    </CellFace>
    <CellChosen name="ndSelect" hidden />
  </node>
)

/** A book, or pieces of one, in a creature's book bag. */
export class elves_system_skill_huge_unit extends ChoiceCell<BookItem> {
  protected draw(item: BookItem): void {
    this.part('kzvBg', SpriteList).index = Config('item')?.[item.id]?.quality ?? 0
    this.picture('spItem', getItemPath(item.id))
    this.write('txtCount', isPiece(item) ? `x${item.count}` : levelText(levelOfBook(item)))
    this.shown('ndPiece', isPiece(item))
    this.shown('txtWorn', !!item.enter)
  }
}
