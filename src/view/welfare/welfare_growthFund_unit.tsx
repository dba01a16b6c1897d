import { Pending } from '../../core/component/pending'
import { ClaimStatus, type RewardLine, RewardRow, RewardRowCell, type Words } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { lookAtReward } from '../item/activity_item'
import type { Goal } from './goals'

export const layout = <RewardRow />

type FundGoal = Goal & { buyFund: boolean }

const [LEVEL, NOT_BOUGHT, CLAIM] = [1002209, 1002210, 1002125]
const INVEST_FIRST: Words = ['请先购买成长基金', 'Invest in the fund first', '먼저 성장 펀드를 구매하세요']

/** What the fund pays at one level. */
export class welfare_growthFund_unit extends RewardRowCell<FundGoal> {
  private readonly claiming = new Pending(this)

  protected lineOf({ cfg, status, buyFund }: FundGoal): RewardLine {
    const goal = { title: text(LEVEL, cfg.cond[1]), rewards: cfg.reward, look: lookAtReward }
    if (!buyFund) return { ...goal, status: ClaimStatus.unreached, texts: [NOT_BOUGHT], why: INVEST_FIRST }
    const claim = () => this.claiming.ask(Proto_MAP.Activity.MsgGetGrowthFundAwdReq, { pos: cfg.key })
    return { ...goal, status, texts: [CLAIM, CLAIM], claim }
  }
}
