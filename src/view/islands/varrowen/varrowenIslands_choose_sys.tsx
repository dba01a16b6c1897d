/*
 * Lets the player pick the balls that hold an island's reward. `BallPick` runs the picking; this
 * class supplies the request and hands the server's answer back, to `reveal` on success and to
 * `deny` otherwise.
 */
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { BallPick, ballPick } from '../../common/ball_pick'

export const layout = ballPick('varrowenIslands_choose_unit')

/** The reward for an island that was cleared or swept. */
export class varrowenIslands_choose_sys extends BallPick {
  protected override readonly onlyDiamonds = true

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(
      ({ result, pos, rwdList }) => (result ? this.reveal(pos, rwdList) : this.deny()),
      'MsgVarrowenIslandSelectRwdRsp',
    )
  }

  protected request(pos: number[]) {
    return zqx.Net.request(Proto_MAP.VarrowenIsland.MsgVarrowenIslandSelectRwdReq, { pos })
  }
}
