import { ChoiceCell } from '../../core/component/choice'
import { OptionFace } from './option_face'

export const layout = <OptionFace />

/** One option of a filter. */
export class zuvodex_option_ui_unit extends ChoiceCell<string> {
  protected draw(name: string): void {
    this.caption(name)
  }
}
