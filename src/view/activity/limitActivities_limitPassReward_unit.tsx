import { Pending } from '../../core/component/pending'
import { ClaimStatus, type RewardLine, RewardRow, RewardRowCell, Stamp } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { RewardRow as ActivityRow } from '../../mgrs/data/active/reward_rows'
import { type Activity, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { lookAtReward } from '../item/activity_item'

export const layout = (
  <RewardRow>
    <Stamp name="ndClaimed" text={1001671} right={200} bottom={26} scale={0.85} hidden />
  </RewardRow>
)

export interface StageGift {
  cfg: ActivityRow
  rwdStatus: Activity.RushPassData
}

/** A gift for the first who clear a stage. Unless it can be claimed, its button shows who they are. */
export class limitActivities_limitPassReward_unit extends RewardRowCell<StageGift> {
  private readonly claiming = new Pending(this)

  override initData(index: number, gift: StageGift): void {
    super.initData(index, gift)
    this.shown('ndClaimed', gift.rwdStatus.status === ClaimStatus.claimed)
  }

  protected lineOf({ cfg, rwdStatus: { cond, status, count, rankId } }: StageGift): RewardLine {
    return {
      title: text(1003051, cond),
      note: `${text(1003050)}  ${count}/${cfg.cond[2] ?? 0}`,
      rewards: cfg.reward,
      look: lookAtReward,
      status: status === ClaimStatus.ready ? status : ClaimStatus.unreached,
      texts: [1003053, 1001491],
      claim: () => this.claiming.ask(Proto_MAP.Activity.MsgRushPassRwdReq, { pos: cfg.key }),
      go: () => zqx.ViewMgr.showUI('limitActivities_limitPassReward_rank_pop', null, 0, rankId, true),
    }
  }
}
