import { LISTED, ListedRanking } from './listed_ranking'
import { RankingLayout } from './ranking_page'

export const layout = (
  <RankingLayout
    wash="night"
    hero="crown"
    things={[1, 'medal']}
    title={['充值榜', 'Top Patrons', '충전 랭킹']}
    line={['本服充值最多的训练师。', 'This server’s most generous trainers.', '이 서버의 충전 순위.']}
  />
)

/** Who pays most on this server. */
export class recharge_rank_sys extends ListedRanking {
  protected readonly contest = LISTED.recharge
}
