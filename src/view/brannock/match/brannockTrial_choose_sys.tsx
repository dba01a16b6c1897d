import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { BallPick, ballPick } from '../../common/ball_pick'

export const layout = ballPick('brannockTrial_choose_unit')

/** The reward for a trial battle. */
export class brannockTrial_choose_sys extends BallPick {
  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ pos, rwdList }) => this.reveal(pos, rwdList), 'MsgBrannocksSelectRwdRsp')
  }

  protected request(pos: number[]) {
    return zqx.Net.request(Proto_MAP.Brannocks.MsgBrannocksSelectRwdReq, { pos })
  }
}
