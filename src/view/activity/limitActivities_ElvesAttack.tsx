import { RankingLayout } from './ranking_page'
import { SPENDING, SpendingRanking } from './spending_ranking'

export const layout = (
  <RankingLayout
    standing
    wash="fire"
    hero="drake"
    things={['sword-1', 1]}
    title={['消费赛', 'Big Spender', '소비 경쟁']}
    line={1002254}
  />
)

/** Who spends most on this server. */
export class limitActivities_ElvesAttack extends SpendingRanking {
  protected readonly contest = SPENDING.server
}
