/*
 * Shows one answer of a quiz question as a button and hands its tap to the view. The same cells
 * serve one question after another, so initData has to undo whatever strikeOut left behind.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Btn, BtnFace, Piece } from '../../core/kit'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'

export const ANSWER_WIDTH = 320

export const layout = (
  <node width={ANSWER_WIDTH} height={96}>
    <Btn name="btnAnswer" as="wide" label="txtAnswer" width={ANSWER_WIDTH} click="tapped">
      <Piece
        name="ndStrike"
        is="line"
        width={ANSWER_WIDTH - 70}
        height={5}
        y={4}
        color={textColor.onPage.short}
        hidden
      />
      <Piece name="ndCross" is="close" width={48} height={48} right={-6} top={-12} hidden />
      <node name="ndAnim" />
    </Btn>
  </node>
)

const REMOVAL = 13002
const STRIKE_AFTER = 1

export interface Answer {
  line: string
  choose(): void
}

/** One answer to a question. It can be chosen even after it was struck out. */
export class velkariLibrary_btn_unit extends BaseComponent {
  private answer: Answer | undefined

  initData(_index: number, answer: Answer): void {
    this.answer = answer
    this.part('btnAnswer', BtnFace).show('blue', answer.line)
    // A strike still due from the last question would otherwise appear across the new answer.
    this.clearAllDelayFunc()
    for (const part of ['ndCross', 'ndStrike']) this.shown(part, false)
  }

  strikeOut(): void {
    this.part('btnAnswer', BtnFace).show('grey')
    this.shown('ndCross', true)
    // The animation destroys itself when it has played, so nothing has to keep hold of it.
    const burst = zqx.ResMgr.createAnimById(REMOVAL, 1, () => burst.destroy())
    this.part('ndAnim').addChild(burst)
    // The line follows a second after the cross; until then initData can still call it off.
    this.delayFunction(() => this.shown('ndStrike', true), STRIKE_AFTER)
  }

  tapped(): void {
    this.answer?.choose()
  }
}
