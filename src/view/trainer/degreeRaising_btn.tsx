import { ChoiceCell } from '../../core/component/choice'
import { CardTab } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { FIRST_DEGREE_NAME } from './degrees'

export const layout = <CardTab click="didClick" />

/** The tab of a degree, from 1. */
export class degreeRaising_btn extends ChoiceCell<number> {
  protected draw(degree: number): void {
    this.caption(text(FIRST_DEGREE_NAME + degree - 1))
  }
}
