/*
 * Supplies the tabs that the war's views share: the line they stand on, their data, and the cell
 * that draws and selects one.
 */
import type { NodeRecord } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { CardTab, List, Piece } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { color } from '../../skin/look'

export const layout = <CardTab width={200} click="didClickBtn" />

/** These cells on their line, in the list "tabs". */
export const WarTabs = (): NodeRecord => (
  <node width={608} height={76}>
    <List name="tabs" cell="guild_hegemony_rank_btn_unit" direction="horizontal" gap={4} cover />
    <Piece is="line" left={0} right={0} bottom={0} height={4} color={color.brassDark} />
  </node>
)

/**
 * A tab's id is its place in the list: [1003662, 1003710] gives ids 0 and 1.
 */
export const tabsNamed = (names: readonly number[]) => names.map((name, id) => ({ name: text(name), id }))

/** A tab of the war's ranking or log. */
export class guild_hegemony_rank_btn_unit extends ChoiceCell<{ name: string; id: number }> {
  protected draw({ name }: { name: string }): void {
    this.caption(name)
  }

  /**
   * Goes through setShowSelected, where 0 means lit, so that both ways of selecting end in the
   * same parent call.
   */
  override setSelect(chosen: boolean): void {
    this.setShowSelected(chosen ? 0 : 1)
  }

  /** 0 lights it. */
  setShowSelected(look: number): void {
    super.setSelect(look === 0)
  }

  didClickBtn(): void {
    this.didClick()
  }
}
