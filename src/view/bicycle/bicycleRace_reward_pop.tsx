import { Btn, Celebration, Moment, Rewards, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { Bicycle } from '../../protocol'
import { turnLight } from '../item/turning_light'
import { view_base } from '../view_base'
import { riderRow } from './settings'

export const layout = (
  <Celebration
    title={['比赛结束', 'Race over', '경주 종료']}
    foot={<Btn as="wide" kind="gold" text={['收下', 'Take the prize', '보상 받기']} click="close" />}
  >
    <column gap={20} padding={{ top: 12, bottom: 12 }}>
      <Txt name="txtPlace" as="rowTitle" width={620} align="center" overflow="resizeHeight" />
      <Rewards name="prize" />
    </column>
  </Celebration>
)

interface Outcome extends Bicycle.MsgGameOverRsp {
  /** The lane of the backed rider, and where that rider finished. */
  selfType: number
  selfRankNum: number
}

const FINISHED = 1003405

/** What the backed rider has won. */
export class bicycleRace_reward_pop extends view_base {
  private outcome!: Outcome

  override initData(outcome: Outcome): void {
    this.outcome = outcome
  }

  override initWidget(): void {
    const { rewardPos, selfType, selfRankNum } = this.outcome
    const rider = riderRow(selfType)
    turnLight(this.part('ndLight'))
    this.write('txtPlace', text(FINISHED, selfRankNum, selfType))
    const prize = rewardPos ? rider?.reward[rewardPos - 1] : rider?.basics
    this.part('moment', Moment).showBest(prize)
    this.part('prize', Rewards).show(prize)
  }
}
