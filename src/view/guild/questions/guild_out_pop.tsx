import { Btn, Piece, Pop } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { askGuilds } from '../guild_facts'
import { guild_tips_out_unit } from './guild_tips_out_unit'
import { Leave } from './question'
import { QuestionPop } from './question_pop'

export const layout = (
  <Pop width={576}>
    <column name="ndLeave" gap={20} padding={{ top: 12 }}>
      <Piece is="icon-guild" width={128} height={128} />
      <Btn text={['退出', 'Leave', '탈퇴']} kind="red" click="clickShowOut" />
    </column>
    <prefab is="guild_tips_out_unit" name="question" hidden />
  </Pop>
)

const [LEAVE_GUILD, NOTICE] = [1003270, 1001017]

/** A way out of the guild that needs no hall. */
export class guild_out_pop extends QuestionPop {
  override initWidget(): void {
    super.initWidget()
    this.write('txtTitle', text(LEAVE_GUILD))
    this.part('question', guild_tips_out_unit).initData({ index: Leave.guild })
    askGuilds()
  }

  clickShowOut(): void {
    this.shown('ndLeave', false)
    this.shown('question', true)
    this.write('txtTitle', text(NOTICE))
  }
}
