import { amountsOf, Btn, Celebration, Moment, Piece, Rewards, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { AncientRuins } from '../../protocol'
import { zqx } from '../../zqx'
import { turnLight } from '../item/turning_light'
import { view_base } from '../view_base'
import { DESERT, PAGODA, tierFor } from './games'

export const layout = (
  <Celebration
    title={['挑战完成', 'Solved!', '도전 완료']}
    foot={<Btn as="wide" kind="gold" text={['完成', 'Done', '완료']} click="close" />}
  >
    <column gap={24} padding={{ top: 12 }}>
      <column name="ndDesert" gap={8} hidden>
        <row gap={16}>
          <Piece is="icon-clock" width={56} height={56} />
          <Txt name="txtTime" as="result" role="stressed" />
        </row>
        <row name="ndRank" gap={8}>
          <Txt name="txtRankCaption" as="rowTitle" role="note" />
          <Txt name="txtRank" as="number" />
          <Piece name="ndUp" is="arrow-up" width={40} height={40} />
          <Piece name="ndDown" is="arrow-down" width={40} height={40} />
        </row>
      </column>
      <row name="ndPagoda" gap={16} hidden>
        <Txt text={['步数', 'Flips', '횟수']} as="rowTitle" role="note" />
        <Txt name="txtSteps" as="result" role="stressed" />
      </row>
      <Rewards name="rewards" />
      <Txt
        name="txtNothing"
        text={[
          '这次没有达到奖励档位',
          'Not enough for a reward this time',
          '이번에는 보상 기준에 못 미쳤어요',
        ]}
        as="label"
        role="note"
      />
    </column>
  </Celebration>
)

const MY_RANK = 1002610
const [RISEN, FALLEN] = [1, 2]

type Result = { type: 0; data: AncientRuins.MsgMoveGridRsp; times: number } | { type: 1; steps: number }

/** How a game ended, and what its tier has earned. */
export class ancientRuins_reward_pop extends view_base {
  private result!: Result

  override initData(result: Result): void {
    this.result = result
  }

  override initWidget(): void {
    const { result } = this
    turnLight(this.part('ndLight'))
    if (result.type === 0) this.showDesert(result.times, result.data)
    else this.showPagoda(result.steps)
    const tier = result.type === 0 ? tierFor(DESERT, result.times) : tierFor(PAGODA, result.steps)
    this.shown('rewards', !!tier)
    this.shown('txtNothing', !tier)
    if (!tier) return
    this.part('moment', Moment).showBest(tier.reward)
    this.part('rewards', Rewards).show(tier.reward)
    zqx.ViewMgr.showGetItemTips(amountsOf(tier.reward))
  }

  override close(): void {
    super.close()
    zqx.NewStore.triggerDesignListener('ancientRunis_out')
  }

  private showDesert(seconds: number, { curRanking, rankStatus }: AncientRuins.MsgMoveGridRsp): void {
    this.shown('ndDesert', true)
    this.write('txtTime', zqx.CodeBase.getTimeDownStrAtSecond(seconds))
    this.shown('ndRank', !!curRanking)
    this.write('txtRankCaption', text(MY_RANK, ''))
    this.write('txtRank', curRanking)
    this.shown('ndUp', rankStatus === RISEN)
    this.shown('ndDown', rankStatus === FALLEN)
  }

  private showPagoda(steps: number): void {
    this.shown('ndPagoda', true)
    this.write('txtSteps', steps)
  }
}
