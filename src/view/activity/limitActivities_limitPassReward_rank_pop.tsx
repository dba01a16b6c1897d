import { Pop, RankList } from '../../core/kit'
import { Proto_MAP, type RankList as RankMessages } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop title={['通关名单', 'First to clear', '클리어 명단']} width={688}>
    <RankList name="ranking" width={624} height={720} />
  </Pop>
)

function clearedAt({ rankValue: [, , stamp] }: RankMessages.RankData): string {
  if (!stamp) return ''
  const { Y, Mo, D, H, Mi } = zqx.CodeBase._getDateByTimeStamp(stamp)
  return `${Y}-${Mo}-${D} ${H}:${Mi}`
}

/** Who has cleared a stage, and when. */
export class limitActivities_limitPassReward_rank_pop extends view_base {
  private rankType = 0

  override initData(rankType = 0): void {
    this.rankType = rankType
  }

  override initWidget(): void {
    this.addStateLister(({ type, list }) => {
      if (type === this.rankType) this.draw(list)
    }, 'MsgGetRankListRsp')
    zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type: this.rankType })
  }

  private draw(list: readonly RankMessages.RankData[]): void {
    this.part('ranking', RankList).show(
      list.filter(({ roleId, name }) => roleId && name),
      { place: (entry) => list.indexOf(entry) + 1, value: clearedAt },
    )
  }
}
