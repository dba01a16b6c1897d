import { LISTED, ListedRanking } from './listed_ranking'
import { RankingLayout } from './ranking_page'

export const layout = (
  <RankingLayout
    wash="light"
    hero="bird"
    things={['crown-5', 1]}
    title={['跨服充值榜', 'Realm Patrons', '통합 충전 랭킹']}
    line={[
      '全部服务器的钻石充值排行。',
      'Diamonds topped up, across all servers.',
      '모든 서버의 다이아 충전 순위.',
    ]}
  />
)

/** Who pays most on all servers. */
export class recharge_cross_rank_sys extends ListedRanking {
  protected readonly contest = LISTED.realmRecharge
}
