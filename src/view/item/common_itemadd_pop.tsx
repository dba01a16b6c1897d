/*
 * Asks for a number of one item between two ends and reports it on OK. The question comes through
 * initData when the view opens, or through setData at any later time. Number, ends and step
 * buttons belong to CountChoice; this class supplies the ends and passes the numbers on to the
 * question's callbacks.
 */
import { Label } from '#engine'
import { Btn, Buttons, ItemCell, Pop, Showcase, Stepper, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from './common_itemicon_unit'
import { CountChoice } from './count_choice'

export const layout = (
  <Pop width={576}>
    <Showcase width={496}>
      <ItemCell name="ndItem" />
    </Showcase>
    <Txt name="txtName" as="rowTitle" />
    <Stepper name="txtNum" least="clickMin" less="clickLessOne" more="clickAddOne" most="clickMax" />
    <Buttons>
      <Btn text={['确定', 'OK', '확인']} kind="gold" click="clickSure" />
    </Buttons>
  </Pop>
)

const ABOUT = 1001637

interface CountQuestion {
  id: number
  num: number
  max: number
  min?: number
  titleId?: number
  hideButton?: boolean
  sureClick?: (count: number) => void
  /** Hears every number. */
  click?: (count: number) => void
}

/** Asks how many of an item. */
export class common_itemadd_pop extends CountChoice {
  private question: CountQuestion | undefined

  override initData(question?: CountQuestion): void {
    this.question = question
  }

  override initWidget(): void {
    // Opened without a question, the popup stays as laid out until setData is called.
    if (this.question) this.setData(this.question)
  }

  setData(question: CountQuestion): void {
    const { id, num, max, min = 0, titleId = ABOUT, hideButton } = question
    // Stored before choose(), so that a number reported from there reaches the new question's
    // callback.
    this.question = question
    this.write('txtTitle', text(titleId))
    this.part('ndItem', common_itemicon_unit).setData({ id, btnBool: true })
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), { id })
    // Both ends are set before choose(num), so the first number is not measured against those of
    // an earlier question.
    this.min = min
    this.max = max
    if (hideButton) this.hideSteps()
    this.choose(num)
  }

  protected override changed(count: number): void {
    this.question?.click?.(count)
  }

  clickSure(): void {
    // The number is handed over while the view is still open; closing by another way doesn't call
    // sureClick.
    this.question?.sureClick?.(this.number)
    this.close()
  }
}
