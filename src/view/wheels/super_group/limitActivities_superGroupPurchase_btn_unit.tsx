import { ChoiceCell } from '../../../core/component/choice'
import { CardTab, Piece } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { canBuy, type Pack } from './packs'

export const layout = (
  <CardTab click="didClickBtn">
    <Piece name="ndDot" is="dot" right={0} top={0} />
  </CardTab>
)

/** The tab of a pack. */
export class limitActivities_superGroupPurchase_btn_unit extends ChoiceCell<Pack> {
  protected draw(pack: Pack): void {
    this.caption(text(pack.name))
    this.shown('ndDot', canBuy(pack))
  }

  override setSelect(chosen: boolean): void {
    this.setShowSelected(chosen)
  }

  setShowSelected(chosen: boolean): void {
    super.setSelect(chosen)
  }

  didClickBtn(): void {
    this.didClick()
  }
}
