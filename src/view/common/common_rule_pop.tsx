import { RichText } from '#engine'
import { LongText, Pop, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'

export const layout = (
  <Pop>
    <LongText name="rtDetail" width={552} most={640} />
    <Txt name="txtUnder" as="note" role="note" width={552} align="center" overflow="resizeHeight" />
  </Pop>
)

/** A text id, or the text itself. */
type Wording = number | string

interface RuleData {
  i18Id: Wording
  titleId?: Wording
  underId?: Wording
  /** The lines stand in the middle. */
  txtMid?: boolean
}

const ABOUT = 1001272

const wordsOf = (wording: Wording) => (typeof wording === 'number' ? text(wording) : wording)

/** Explains something. */
export class common_rule_pop extends view_base {
  private data!: RuleData

  override initData(data: RuleData): void {
    this.data = data
  }

  override initWidget(): void {
    const { i18Id, titleId = ABOUT, underId = '', txtMid } = this.data
    const detail = this.part('rtDetail', RichText)
    if (txtMid) detail.horizontalAlign = 1
    detail.string = wordsOf(i18Id)
    this.write('txtTitle', wordsOf(titleId))
    this.write('txtUnder', wordsOf(underId))
    this.shown('txtUnder', underId !== '')
  }
}
