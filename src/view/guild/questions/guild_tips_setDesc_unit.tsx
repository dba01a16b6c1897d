import { EditBox } from '#engine'
import { Pending } from '../../../core/component/pending'
import { Field } from '../../../core/kit'
import { Proto_MAP } from '../../../protocol'
import { Budget, keepBudget, whenFit } from '../guild_words'
import { Answers, QUESTION_WIDTH, YesOrNo } from './yes_or_no'

export const layout = (
  <Answers yes="gold">
    <Field
      name="boxDeclaration"
      width={QUESTION_WIDTH}
      height={184}
      multiline
      placeholder={['写下新的宣言', 'Write a new motto', '새 소개를 입력하세요']}
      changed="descChangeFunc"
    />
  </Answers>
)

/** Takes the guild's new declaration. */
export class guild_tips_setDesc_unit extends YesOrNo {
  private readonly changing = new Pending(this)
  private readonly box = this.part('boxDeclaration', EditBox)

  override initWidget(): void {
    this.descChangeFunc()
  }

  descChangeFunc(): void {
    keepBudget(this.box, Budget.declaration)
  }

  clickYes(): void {
    if (!this.box.string.trim()) return this.endQuestion()
    whenFit(this.box.string, (txt) => {
      if (this.isValid) this.changing.ask(Proto_MAP.Alliance.MsgModDeclarReq, { txt })
    })
  }
}
