/*
 * Draws an item's icon with a count, or a grade for single gear, and on request its name below.
 * show() sets text, colour, size and marks on every call, so a reused icon keeps nothing of its
 * last row. A tap goes to the row's callback or else to the item's own view.
 */
import { Label } from '#engine'
import { CELL, CELL_NAME, CellFace, CellName, NAMED_CELL, Piece, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import type { ItemRow } from '../../tables/rows/item'
import { zqx } from '../../zqx'
import { ItemFace } from './item_face'

const GRADE = 1003201

export const layout = (
  <node width={CELL} height={CELL}>
    <CellFace name="ndFace" click="didClickItem">
      <Piece name="spChip" is="mark-shard" x={-33} y={-33} hidden />
      <Txt name="txtGrade" as="count" dark y={-35} width={CELL - 12} align="right" overflow="shrink" />
    </CellFace>
    <CellName y={-CELL / 2} hidden />
  </node>
)

export interface IconRow {
  id?: number
  count?: number | string
  /** Holds over a shortened `count`. */
  rawCount?: number
  /** Hears a tap in place of the item's own view. */
  click?: (cell: common_itemicon_unit, item?: ItemRow) => void
  /** A tap does nothing. */
  btnBool?: boolean
  /** The player has too little of it. */
  meet?: boolean
  /** A larger count. */
  isBig?: boolean
  /** The count as "x100K". */
  isShowSymbol?: boolean
  showName?: boolean
}

/** An item or a currency with its count; a tap tells more about it. */
export class common_itemicon_unit extends ItemFace<IconRow> {
  private readonly txtName = this.part('txtName', Label)
  private readonly txtGrade = this.part('txtGrade', Label)

  protected show(row: IconRow): void {
    const { id, meet, isBig, showName } = row
    const item = this.showItem(id)
    // Gear counts as single unless its count is above 1. A missing count becomes NaN, for which
    // the comparison is false, so the grade shows; with a count of 3 the number shows instead.
    const isGear = item?.type === 'CARDEQUIP' && !(Number(row.count) > 1)
    this.showCount(item && !isGear ? countOf(row) : '', isBig ? 1.5 : 1)
    // The colour is set either way, or a reused icon would stay in the "short" one.
    this.txtCount.node.color = textColor.onDark[meet ? 'short' : 'normal']
    this.txtGrade.string = isGear ? gradeOf(id!) : ''
    this.shown('spChip', item?.type === 'CHIP' || item?.type === 'HUSKBOOKPI')

    const named = !!showName && !!item
    this.txtName.node.active = named
    // The node grows by the height of the name, so that a layout around it leaves room.
    this.node.setSize(named ? NAMED_CELL : CELL, named ? CELL + CELL_NAME : CELL)
    // The node grows around its middle; moving the face up by half the added height leaves the
    // lower part to the name.
    this.part('ndFace').y = named ? CELL_NAME / 2 : 0
    if (named) zqx.CodeBase.setTxtItemColor(this.txtName, item)
  }

  didClickItem(): void {
    const { id, click, btnBool } = this._data ?? {}
    if (btnBool || !id) return
    if (click) click(this, Config('item')?.[id])
    else zqx.CodeBase.openItemView(this._data!)
  }
}

function countOf({ count, rawCount, isShowSymbol }: IconRow): number | string | undefined {
  // A count of 0 or none is returned as it is, without the "x".
  if (!isShowSymbol || !count) return count
  // rawCount goes first because a count already shortened to a text is no number to format.
  return `x${zqx.CodeBase.formatNumToBig(rawCount ?? count, undefined, 100000)}`
}

function gradeOf(id: number): string {
  return text(GRADE, Config('cardequipment')?.[id]?.grade)
}
