/*
 * Builds one column of a bracket from pooled cells, under a heading that can follow the scrolling.
 * `initData` may run again with other entries: cells are reused, and spare ones hidden.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { Entry } from './bracket'
import { placing } from './contest'
import { cellsOf } from './pool'
import { CARD, cellHeight, TREE, union_group_role_item_unit } from './union_group_role_item_unit'

export const HEADING = 60
const THE_FINAL = 1003784

export const layout = (
  <node needs={['union_group_role_item_unit']}>
    <node name="ndList" />
    <Piece name="ndLevel" is="tooltip" width={CARD.width + 24} height={HEADING - 8} y={HEADING / 2}>
      <Txt name="txtLevel" as="label" role="stressed" dark y={2} />
    </Piece>
  </node>
)

/** The entrants of one level of a bracket, hanging down from its place. */
export class union_group_role_llist_item_unit extends BaseComponent {
  initData(mode: number, column: number, entries: readonly Entry[], levels: number): void {
    this.shown('ndLevel', mode === TREE)
    // With 5 levels, column 3 is level 2: it is named after its match, where `placing` would say
    // runner-up.
    this.write('txtLevel', levels - column === 2 ? text(THE_FINAL) : placing(levels - column))
    for (const [at, cell] of cellsOf(
      this.part('ndList'),
      union_group_role_item_unit,
      entries.length,
    ).entries()) {
      // In the tree, column 0 has centres at -60 and -180, and column 1 starts at -120, midway
      // between that pair.
      cell.node.y = -(at + 0.5) * cellHeight(mode, column)
      cell.initData(mode, at, column, entries[at], levels)
    }
  }

  /** Keeps the level's name in sight when the bracket is scrolled so far. */
  pinHeading(scrolled: number): void {
    // Scrolled by 100, the heading moves from 30 to -70; a negative scroll leaves it at 30.
    this.part('ndLevel').y = HEADING / 2 - Math.max(0, scrolled)
  }
}
