import { tell } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { askMembers, HAS_LEFT } from '../guild_facts'

/** A pop-up around a question of the guild: it stays until the server has done what was confirmed. */
export abstract class QuestionPop extends view_base {
  override initWidget(): void {
    this.addStateLister(() => this.close(), 'su_closeView_tips')
    for (const name of ['MsgDemiseRsp', 'MsgModDeclarRsp'] as const)
      this.addStateLister(({ result }) => result && this.close(), name)
    for (const name of ['MsgQuitRsp', 'MsgDismissRsp'] as const)
      this.addStateLister(({ result }) => result && this.hasLeft(), name)
    this.addStateLister(({ result }) => {
      if (!result) return
      askMembers()
      this.close()
    }, 'MsgKickMemberRsp')
  }

  private hasLeft(): void {
    zqx.NewStore.triggerDesignListener('su_closeView')
    this.close()
    tell(HAS_LEFT)
  }
}
