import { RankingLayout } from './ranking_page'
import { SPENDING, SpendingRanking } from './spending_ranking'

export const layout = (
  <RankingLayout
    standing
    wash="stone"
    hero="minnow"
    things={['sword-5', 'compass']}
    title={['跨服消费赛', 'Realm Spenders', '통합 소비 경쟁']}
    line={1004088}
  />
)

/** Who spends most on all servers. */
export class crossDressing_genie_attack_sys extends SpendingRanking {
  protected readonly contest = SPENDING.realm
}
