import { Pending } from '../../../core/component/pending'
import { guildSetBy, hasGuild, ownGuild, ownPosition, Position } from '../../../mgrs/code_base/guild'
import { roleData } from '../../../mgrs/code_base/role'
import { tell, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { Leave } from './question'
import { Answers, Asked, YesOrNo } from './yes_or_no'

export const layout = (
  <Answers>
    <Asked />
  </Answers>
)

const [LEAVE_GUILD, LEAVE_RACE, HAND_OVER_FIRST] = [1002738, 1003191, 1002737]

/** Asks before the player leaves the guild, or its race. */
export class guild_tips_out_unit extends YesOrNo {
  private readonly leaving = new Pending(this, (how) => {
    if (how === 'reconnected' || (how === 'refused' && !hasGuild())) this.endQuestion()
  })
  private way: number = Leave.guild

  override initWidget(): void {
    this.addStateLister((change) => {
      if (guildSetBy(change) === 0 && this.way !== Leave.race && !this.leaving.waiting) this.endQuestion()
    }, 'MsgRoleAttrUpdate')
  }

  initData({ index }: { index: number }): void {
    this.way = index
    this.write('txtQuestion', text(index === Leave.race ? LEAVE_RACE : LEAVE_GUILD))
  }

  clickYes(): void {
    const { roleId = 0 } = roleData()
    if (this.way === Leave.race) {
      this.endQuestion()
      zqx.NewStore.triggerDesignListener('su_closeView_match')
    } else if (ownGuild()?.num === 1) this.leaving.ask(Proto_MAP.Alliance.MsgDismissReq, { roleId })
    else if (ownPosition() === Position.leader) tell(HAND_OVER_FIRST)
    else this.leaving.ask(Proto_MAP.Alliance.MsgQuitReq, { roleId })
  }

  override clickNo(): void {
    super.clickNo()
    zqx.NewStore.triggerDesignListener('su_match_startOrStop_game')
  }
}
