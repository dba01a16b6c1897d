import { ScrollView } from '#engine'
import { Piece, Txt } from '../../core/kit'
import { tell, text } from '../../mgrs/code_base/say'
import { type Bracket, fillBracket } from './bracket'
import {
  DIVISIONS,
  divisionAt,
  divisionName,
  entrantsOf,
  hasEntrants,
  isOwn,
  NO_BRACKET,
  nearestDivision,
  placing,
} from './contest'
import { DropDown, DropDownPanel } from './drop_down'
import { calmHeads } from './head_guard'
import { cellsOf } from './pool'
import { union_group_item_unit } from './union_group_item_unit'
import { COLUMN, cellHeight, PODIUM, TREE } from './union_group_role_item_unit'
import { HEADING, union_group_role_llist_item_unit } from './union_group_role_llist_item_unit'

const [OWN_PLACING, NOT_IN_IT] = [1003735, 1003736]
const ROW = cellHeight(TREE, 0)
/** The middles of the numbers and of the first column, and the room after the last. */
const [NUMBERS, FIRST_COLUMN, END] = [54, 176, PODIUM.width - 56]
const LEAST_HEIGHT = PODIUM.height + 8

export const layout = (
  <node cover needs={['union_group_item_unit', 'union_group_role_llist_item_unit']}>
    <Piece is="tooltip" left={0} right={0} top={76} bottom={0}>
      <scroll name="svBracket" direction="both" left={8} right={8} top={8} bottom={12}>
        <node name="ndBracket" anchor={[0, 1]}>
          <node name="ndNumbers" x={NUMBERS} />
          <node name="ndColumns" x={FIRST_COLUMN} />
        </node>
      </scroll>
      <Txt name="txtNone" text={NO_BRACKET} as="rowTitle" dark />
    </Piece>
    <Txt
      name="txtDesc"
      as="label"
      role="stressed"
      dark
      left={304}
      right={8}
      top={14}
      height={34}
      align="right"
      valign="center"
      overflow="shrink"
    />
    <DropDown left={0} top={0} />
  </node>
)

/** A division's preliminaries, from the first stage to their winner. */
export class union_hs_scxq_unit extends DropDownPanel {
  private division = 0
  private columns: union_group_role_llist_item_unit[] = []

  override initWidget(): void {
    this.division = nearestDivision((at) => !!divisionAt(at)?.nomalHis.length)
    this.part('svBracket').on('scrolling', ({ offset }) => this.pinHeadings(offset.y))
    this.updateShow()
  }

  override updateShow(): void {
    const bracket = fillBracket(entrantsOf(this.division), divisionAt(this.division)?.nomalHis ?? [])
    const own = bracket?.leaves.find(isOwn)
    this.showOptions(DIVISIONS.map(divisionName), this.division)
    this.write('txtDesc', bracket && (own ? text(OWN_PLACING, placing(own.winStage)) : text(NOT_IN_IT)))
    this.shown('txtNone', !bracket)
    this.shown('svBracket', !!bracket)
    if (bracket) this.draw(bracket)
  }

  clickSelectType(division: number): void {
    if (!hasEntrants(division)) return tell(NO_BRACKET)
    this.division = division
    this.updateShow()
  }

  private draw({ leaves, columns }: Bracket): void {
    const height = Math.max(leaves.length * ROW, LEAST_HEIGHT)
    const top = HEADING + (height - leaves.length * ROW) / 2
    this.part('ndBracket').setSize(FIRST_COLUMN + (columns.length - 1) * COLUMN + END, HEADING + height)
    for (const [at, cell] of cellsOf(
      this.part('ndNumbers'),
      union_group_item_unit,
      leaves.length,
    ).entries()) {
      cell.node.y = -top - (at + 0.5) * ROW
      cell.initData(at + 1, isOwn(leaves[at]))
    }
    this.columns = cellsOf(this.part('ndColumns'), union_group_role_llist_item_unit, columns.length)
    for (const [at, column] of this.columns.entries()) {
      column.node.setPosition(at * COLUMN, -top)
      column.initData(TREE, at, columns[at]!, columns.length)
    }
    calmHeads()

    const scroll = this.part('svBracket', ScrollView)
    scroll.scrollTo({ x: 0, y: top + (leaves.findIndex(isOwn) + 0.5) * ROW - scroll.node.height / 2 })
    this.pinHeadings(scroll.offset.y)
  }

  private pinHeadings(scrolled: number): void {
    for (const column of this.columns) column.pinHeading(scrolled)
  }
}
