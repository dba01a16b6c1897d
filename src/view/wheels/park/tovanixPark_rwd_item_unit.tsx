import { type Goods, type RewardLine, RewardRow, RewardRowCell } from '../../../core/kit'
import { inColorRow } from '../../../mgrs/code_base/colors'
import { text } from '../../../mgrs/code_base/say'
import type { Activity } from '../../../protocol'
import { openItem } from '../../common/open_ways'

export const layout = <RewardRow />

const GOAL = 1003250
const [ENOUGH, SHORT] = [1, 5]

interface PassGoal extends Activity.TovanixRwdData {
  reward: Goods
  passed: number
  claim(pos: number): void
}

/** A reward for so many floors climbed. */
export class tovanixPark_rwd_item_unit extends RewardRowCell<PassGoal> {
  protected lineOf(goal: PassGoal): RewardLine {
    const { cond, status, reward, passed } = goal
    return {
      title: text(GOAL, cond),
      note: inColorRow(passed >= cond ? ENOUGH : SHORT, `( ${Math.min(passed, cond)} / ${cond} )`),
      rewards: reward,
      look: openItem,
      status,
      claim: () => this.clickBtn(goal),
    }
  }

  clickBtn({ pos, claim }: PassGoal): void {
    claim(pos)
  }
}
