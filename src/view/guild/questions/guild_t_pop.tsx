import { Pop, spoken } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { guild_tips_out_unit } from './guild_tips_out_unit'
import { guild_tips_update_unit } from './guild_tips_update_unit'
import { Asks, type Question } from './question'
import { QuestionPop } from './question_pop'
import { YesOrNo } from './yes_or_no'

const NOTICE = 1001017

const BODIES = {
  [Asks.refuseAll]: 'guild_tips_empty_unit',
  [Asks.position]: 'guild_tips_update_unit',
  [Asks.leave]: 'guild_tips_out_unit',
  [Asks.declaration]: 'guild_tips_setDesc_unit',
} as const

export const layout = (
  <Pop width={576} close="touchMask">
    {Object.values(BODIES).map((body) => (
      <prefab is={body} name={body} hidden />
    ))}
  </Pop>
)

/** Asks before something is done to the guild or a member. */
export class guild_t_pop extends QuestionPop {
  private question!: Question

  override initData(question: Question): void {
    if (!BODIES[question.type]) throw new Error(`The guild has no question ${question.type}`)
    this.question = question
  }

  override initWidget(): void {
    super.initWidget()
    const { question } = this
    const body = BODIES[question.type]
    const writes = question.type === Asks.declaration
    this.write('txtTitle', writes ? spoken(['公会宣言', 'Guild motto', '길드 소개']) : text(NOTICE))
    this.shown(body, true)
    if (question.type === Asks.leave) this.part(body, guild_tips_out_unit).initData(question)
    if (question.type !== Asks.position) return
    this.part(body, guild_tips_update_unit).initData(question)
    this.addStateLister(({ data }) => {
      if (data?.roleId === question.cfg.roleId) this.close()
    }, 'MsgAllianceMemberListUpdate')
  }

  /** Closing the question is a no: a paused race waits for one. */
  override touchMask(): void {
    this.part(BODIES[this.question.type], YesOrNo).clickNo()
  }
}
