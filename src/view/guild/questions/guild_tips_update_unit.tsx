import { BtnFace } from '../../../core/kit'
import { Position } from '../../../mgrs/code_base/guild'
import { tell, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { positionName } from '../guild_facts'
import { tinted } from '../guild_words'
import { Move, type PositionQuestion, Raise } from './question'
import { Answers, Asked, YesOrNo } from './yes_or_no'

export const layout = (
  <Answers>
    <Asked />
  </Answers>
)

const [REMOVE, APPOINT, ENOUGH_DEPUTIES] = [1002754, 1002755, 1002996]
const NAME_COLOR = 6
const DEPUTIES = 3

/** Asks before a member is promoted, demoted, removed or given the guild. */
export class guild_tips_update_unit extends YesOrNo {
  private readonly asking = this.awaiting()
  private question!: PositionQuestion

  initData(question: PositionQuestion): void {
    const { index, btnType, cfg } = question
    this.question = question
    const name = tinted(NAME_COLOR, cfg.name)
    const position = tinted(5 - this.newPosition, positionName(this.newPosition))
    this.write('txtQuestion', index === Move.out ? text(REMOVE, name) : text(APPOINT, name, position))
    this.part('btnYes', BtnFace).show(index === Move.out || btnType === Raise.handOver ? 'red' : 'gold')
  }

  private get newPosition(): number {
    const { index, cfg } = this.question
    return cfg.pos + (index === Move.up ? -1 : 1)
  }

  private get hasRoomForDeputy(): boolean {
    const deputies = this.question.guildData.filter(({ pos }) => pos === Position.deputy)
    return deputies.length < (Config('allianceposition')?.[Position.deputy]?.num || DEPUTIES)
  }

  clickYes(): void {
    const { MsgKickMemberReq, MsgDemiseReq, MsgUpgradeMemberReq } = Proto_MAP.Alliance
    const { index, btnType, cfg } = this.question
    const { roleId } = cfg
    if (index === Move.out) this.asking.ask(MsgKickMemberReq, { roleId })
    else if (index === Move.up && btnType === Raise.handOver) this.asking.ask(MsgDemiseReq, { roleId })
    else if (index === Move.up && !this.hasRoomForDeputy) tell(ENOUGH_DEPUTIES)
    else this.asking.ask(MsgUpgradeMemberReq, { roleId, pos: this.newPosition })
  }
}
