import { Btn, type Caption, Pop, RankList } from '../../core/kit'
import { passLv, roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop title={['关卡排行', 'Stage ranking', '스테이지 랭킹']} width={688} gap={16}>
    <RankList name="ranking" width={620} height={720} own />
    <Btn text={['排名奖励', 'Rank rewards', '순위 보상']} width={300} click="didClickReward" />
  </Pop>
)

const STAGES = 11
const STAGE = 1002049
const UNRANKED = 1002048
const PLACE: Caption = ['第${str0}名', 'Rank ${str0}', '${str0}위']

/** Who has cleared the most stages. */
export class main_checkpoint_ranking_sys extends view_base {
  private back: (() => void) | undefined

  /** `back` hears that it is gone. */
  override initData({ back }: { back(): void }): void {
    this.back = back
  }

  override initWidget(): void {
    this.follow(this.draw)
    zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type: STAGES })
  }

  override cleanUp(): void {
    super.cleanUp()
    this.back?.()
  }

  private draw(): void {
    this.part('ranking', RankList).show(zqx.NewStore.getData('rankInfo')[STAGES], {
      value: ({ rankValue }) => text(STAGE, rankValue[0] ?? 0),
      own: { name: roleData().name, value: text(STAGE, passLv()), text: PLACE, unranked: UNRANKED },
    })
  }

  didClickReward(): void {
    zqx.ViewMgr.showUI('main_checkpoint_reward_sys')
  }
}
