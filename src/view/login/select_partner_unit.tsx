import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import type { ScrollView } from '../../core/component/scroll_view'
import { Figure, Piece, PieceBtn, Stand, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const layout = (
  <node width={176} height={168}>
    <Stand name="ndAddAnim" y={-44} />
    <Txt name="txtName" as="note" bottom={0} centerX={0} />
    <Piece name="ndArrow" is="arrow-right" scale={0.6} right={-32} centerY={0} />
    <PieceBtn name="ndArrowTop" is="refresh" scale={0.7} click="didClickTopArrow" right={0} top={0} />
  </node>
)

/** A form of a creature; where its line of evolution branches, one of the forms. */
export class select_partner_unit extends BaseComponent implements ListCell {
  _parentScrollview?: ScrollView<unknown>
  private forms: readonly number[] = []
  private form = 0

  initData(index: number, entry: number | number[]): void {
    this.forms = [entry].flat()
    this.shown('ndArrowTop', Array.isArray(entry))
    this.shown('ndArrow', index + 1 < this._parentScrollview!.getItemLength())
    this.show(0)
  }

  didClickTopArrow(): void {
    this.show((this.form + 1) % this.forms.length)
  }

  private show(form: number): void {
    this.form = form
    const card = Config('card')?.[this.forms[form]!]
    if (!card) return
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), card)
    this.part('ndAddAnim', Figure).showCreature(card.image)
  }
}
