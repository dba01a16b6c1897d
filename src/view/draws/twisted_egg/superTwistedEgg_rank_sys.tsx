import { zqx } from '../../../zqx'
import { type DrawContest, DrawRanking, DrawRankingPop } from '../draw_ranking'
import { rankRows } from './twisted_egg'

export const layout = <DrawRankingPop row="superTwistedEgg_rank_unit" />

/** Who has spent the most on the twisted egg. */
export class superTwistedEgg_rank_sys extends DrawRanking {
  protected contest(): DrawContest {
    return {
      type: 144,
      label: ['消费', 'Spent', '소비'],
      rewards: (place) => rankRows()[place - 1]?.reward,
      own: { value: zqx.NewStore.getData('ActDrawCardSuper').consumeDiamonds ?? 0 },
    }
  }
}
