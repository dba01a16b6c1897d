import { ChoiceCell } from '../../core/component/choice'
import { CardTab } from '../../core/kit'

export const layout = <CardTab click="didClick" />

/** What a tab of a page list shows. */
export interface PageButton {
  btnName: string
}

/** A tab of a page list. */
export class page_btn_item extends ChoiceCell<PageButton> {
  protected draw({ btnName }: PageButton): void {
    this.caption(btnName)
  }

  getIndex(): number {
    return this.index
  }
}
