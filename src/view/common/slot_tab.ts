import { ChoiceCell } from '../../core/component/choice'
import { lightSlot } from '../../core/kit'

/** A tab whose layout is a `Slot` of the footer. */
export abstract class SlotTab<Entry> extends ChoiceCell<Entry> {
  override setSelect(chosen: boolean): void {
    lightSlot(this.node, chosen)
  }
}
