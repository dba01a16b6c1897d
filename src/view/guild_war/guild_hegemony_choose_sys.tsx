import { Pending } from '../../core/component/pending'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { BallPick, ballPick } from '../common/ball_pick'

const ANSWER = 'MsgGetAlliFightTreasureChestRwdRsp'

export const layout = ballPick('guild_hegemony_choose_unit')

/** The war's chest. */
export class guild_hegemony_choose_sys extends BallPick {
  protected readonly picking = new Pending(this, ANSWER)

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ pos, rwdInfo }) => this.reveal(pos, rwdInfo), ANSWER)
  }

  protected request(pos: number[]): void {
    zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliFightTreasureChestRwdReq, { pos })
  }
}
