import { type RewardLine, RewardRow, RewardRowCell } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { WantedRewardRow } from '../../tables/rows/wantedreward'
import { openItem } from '../common/open_ways'

export const layout = <RewardRow />

export interface Milestone {
  cfg: WantedRewardRow
  fought: number
  status: number | undefined
  clickBtn(): void
}

const FIGHT_SO_OFTEN = 1003909

/** The reward for a number of fights. */
export class offerBoss_rwd_item_unit extends RewardRowCell<Milestone> {
  protected lineOf({ cfg: { count, reward }, fought, status, clickBtn }: Milestone): RewardLine {
    return {
      title: text(FIGHT_SO_OFTEN, count),
      rewards: reward,
      look: openItem,
      status,
      progress: [fought, count, `( ${Math.min(fought, count)} / ${count} )`],
      claim: clickBtn,
    }
  }
}
