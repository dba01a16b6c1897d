import { Pending } from '../../core/component/pending'
import { type RewardLine, RewardRow, RewardRowCell } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { lookAtReward } from '../item/activity_item'
import type { Goal } from './goals'

export const layout = <RewardRow />

const STAGE = 1002154

/** The bonus for one stage. */
export class welfare_passGiftBag_unit extends RewardRowCell<Goal> {
  private readonly claiming = new Pending(this)

  protected lineOf({ cfg, status }: Goal): RewardLine {
    return {
      title: text(STAGE, cfg.cond[1]),
      rewards: cfg.reward,
      look: lookAtReward,
      status,
      claim: () => this.claiming.ask(Proto_MAP.Activity.MsgLevelBonusRwdReq, { pos: cfg.key }),
    }
  }
}
