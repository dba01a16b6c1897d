import { LongText, Pop } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'

export const layout = (
  <Pop>
    <LongText name="rtRule" width={552} most={310} />
  </Pop>
)

/** Text ids. */
interface Rule {
  i18Id: number
  titleId: number
}

/** Rules by their text ids. */
export class common_rolu_pop_1 extends view_base {
  private data!: Rule

  override initData(data: Rule): void {
    this.data = data
  }

  override initWidget(): void {
    const { i18Id, titleId } = this.data
    this.write('rtRule', text(i18Id))
    this.write('txtTitle', text(titleId))
  }
}
