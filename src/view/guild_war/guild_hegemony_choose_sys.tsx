/*
 * Lets the player pick from the war's chest: BallPick runs the picking, while this class supplies
 * the request for the chosen positions and reveals the rewards that the answer brings.
 */
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { BallPick, ballPick } from '../common/ball_pick'

export const layout = ballPick('guild_hegemony_choose_unit')

/** The war's chest. */
export class guild_hegemony_choose_sys extends BallPick {
  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ pos, rwdInfo }) => this.reveal(pos, rwdInfo), 'MsgGetAlliFightTreasureChestRwdRsp')
  }

  protected request(pos: number[]) {
    return zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliFightTreasureChestRwdReq, { pos })
  }
}
