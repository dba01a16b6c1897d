import type { Content, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import { Btn, type BtnKind, Buttons, type Caption, Rich, Txt } from '../../../core/kit'
import { zqx } from '../../../zqx'

export const QUESTION_WIDTH = 496

/** Without a text the class writes "txtQuestion". */
export const Asked = ({ text }: { text?: Caption }): NodeRecord => (
  <column padding={{ top: 24, bottom: 16 }}>
    {text ? (
      <Txt text={text} width={QUESTION_WIDTH} align="center" overflow="resizeHeight" />
    ) : (
      <Rich name="txtQuestion" width={QUESTION_WIDTH} align="center" />
    )}
  </column>
)

/** The layout of a `YesOrNo`. */
export const Answers = ({ yes = 'red', children }: { yes?: BtnKind; children: Content }): NodeRecord => (
  <column gap={24}>
    {children}
    <Buttons>
      <Btn text={['取消', 'Cancel', '취소']} width={228} click="clickNo" />
      <Btn name="btnYes" text={['确定', 'Confirm', '확인']} kind={yes} width={228} click="clickYes" />
    </Buttons>
  </column>
)

/** The body of one of the guild's questions. */
export abstract class YesOrNo extends BaseComponent {
  abstract clickYes(): void

  clickNo(): void {
    this.endQuestion()
  }

  /** After a new login the server may long have done what was confirmed. */
  protected awaiting(): Pending {
    return new Pending(this, (how) => how === 'reconnected' && this.endQuestion())
  }

  protected endQuestion(): void {
    zqx.NewStore.triggerDesignListener('su_closeView_tips')
  }
}
