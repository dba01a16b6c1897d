import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { Answers, Asked, YesOrNo } from './yes_or_no'

export const layout = (
  <Answers>
    <Asked text={['要拒绝所有申请吗？', 'Turn down everybody who has applied?', '모든 신청을 거절할까요?']} />
  </Answers>
)

/** Asks before all applicants are refused. */
export class guild_tips_empty_unit extends YesOrNo {
  clickYes(): void {
    zqx.Net.request(Proto_MAP.Alliance.MsgReqListOneClickReq, { opt: false })
    this.endQuestion()
  }
}
