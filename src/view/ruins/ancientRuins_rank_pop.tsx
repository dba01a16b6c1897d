import { Pop, RankList } from '../../core/kit'
import { isMe, roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP, type RankList as Ranking } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { DESERT, GAMES } from './games'

export const layout = (
  <Pop width={688}>
    <RankList name="ranking" own row="ancientRuins_rank_item_unit" width={624} height={780} />
  </Pop>
)

const [PLACE, UNRANKED] = [1002257, 1002048]

/** The best results of one game. */
export class ancientRuins_rank_pop extends view_base {
  private game = DESERT

  override initData({ type }: { type: number }): void {
    this.game = GAMES[type] ?? DESERT
  }

  override initWidget(): void {
    const { title, ranking } = this.game
    this.write('txtTitle', text(title))
    this.addStateLister(({ type, list }) => type === ranking && this.draw(list), 'MsgGetRankListRsp')
    zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type: ranking })
  }

  private draw(list: readonly Ranking.RankData[]): void {
    const { name } = roleData()
    const ranked = list.some(({ roleId }) => isMe(roleId))
    this.part('ranking', RankList).show(list, {
      value: ({ rankValue }) => `${rankValue[1] ?? 0}${this.game.unit}`,
      own: { name, text: PLACE, unranked: UNRANKED, ...(!ranked && { value: 0 }) },
    })
  }
}
