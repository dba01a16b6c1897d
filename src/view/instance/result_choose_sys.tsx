import { curPass } from '../../mgrs/code_base/instance'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { BALL_PICK, BallPick } from '../common/ball_pick'

const [ONE, ALL] = [1, 2]

export const layout = BALL_PICK

/** The reward for an instance that was cleared or swept. */
export class result_choose_sys extends BallPick {
  protected override readonly onlyDiamonds = true

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ pos, rwdList }) => this.reveal(pos ? [pos] : this.asked, rwdList), 'MsgFlopRsp')
  }

  protected request(balls: number[]) {
    return zqx.Net.request(
      Proto_MAP.SinglePass.MsgFlopReq,
      balls.length > 1 ? { type: ALL } : { type: ONE, pos: balls[0] },
    )
  }

  protected override get picks(): number {
    // Before the first answer the store may tell of an earlier run.
    return super.picks && (curPass()?.flopTimes ?? 0)
  }
}
